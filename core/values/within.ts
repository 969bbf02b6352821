/** The number, or the limit that it passes. Where the limits cross, the lower one holds. */
export const within = (number: number, least: number, most: number) => Math.max(least, Math.min(number, most));
