/** The kWh that a kW on a Gujarat roof yields from January to December: the monsoon leaves its dent. */
export const yields = [128, 132, 155, 158, 160, 122, 92, 90, 112, 134, 124, 120];

/** A plant's year as the server's charts have it. The yield falls off to the north. */
export const generationOf = (capacity: number, latitude = 23) =>
  yields.map((units, index) => ({
    x: index + 1,
    y: Math.round(units * capacity * Math.max(0.6, Math.min(1.08, 1 + (23 - Math.abs(latitude)) * 0.008))),
  }));

export const monthlyAverage = (months: { y: number }[]) => Math.round(months.reduce((sum, { y }) => sum + y, 0) / 12);

/** What the government gives towards a home's plant: 30,000 for each of two kW, and 18,000 for the third. */
export const subsidyFor = (capacity: number) =>
  Math.round(30_000 * Math.min(capacity, 2) + 18_000 * Math.max(0, Math.min(capacity, 3) - 2));
