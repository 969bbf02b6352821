import { useState } from 'react';

/** A list's filters, whose status the dashboard may preset: from the start, and again when it names another one. */
export function usePresetFilters<Filters extends { status: string }>(none: Filters, preset: string) {
  const [filters, setFilters] = useState({ ...none, status: preset });
  const [followed, setFollowed] = useState(preset);
  if (preset !== followed) {
    setFollowed(preset);
    if (preset) setFilters({ ...filters, status: preset });
  }
  return [filters, setFilters] as const;
}
