import { useEffect, useState } from 'react';

const REST = 300;

/** The text of a search box. */
export type Search = {
  /** What to send: it follows the typing after a rest. */
  text: string;
  /** For the box: `<SearchBarComponent {...search.bar} />`. */
  bar: { searchValue: string; onSearch: (text: string) => void };
  /** Empties the box and `text` at once. */
  clear: () => void;
};

/** A text that follows the typing after a rest, and a way to set it at once. */
export function useSettled<Text extends string | undefined>(typed: Text, rest = REST) {
  const [settled, settle] = useState(typed);
  useEffect(() => {
    const timer = setTimeout(() => settle(typed), rest);
    return () => clearTimeout(timer);
  }, [typed, rest]);
  return [settled, settle] as const;
}

/** A search box's text for a list of the server. `rest` is in milliseconds. */
export function useSearch(rest = REST): Search {
  const [typed, setTyped] = useState('');
  const [text, settle] = useSettled(typed, rest);

  function clear() {
    setTyped('');
    settle('');
  }

  return { text, bar: { searchValue: typed, onSearch: setTyped }, clear };
}
