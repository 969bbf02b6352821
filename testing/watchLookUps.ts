/** The places whose addresses are looked up from now on. Each look-up goes through `how` on its way. */
export function watchLookUps(how = async (_count: number) => {}) {
  const places: string[] = [];
  const usual = globalThis.fetch;
  globalThis.fetch = async (url, init) => {
    const place = new URL(String(url)).searchParams.get('latlng');
    if (place) await how(places.push(place));
    return usual(url, init);
  };
  return places;
}

export const noNetwork = async () => {
  throw new TypeError('Network request failed');
};
