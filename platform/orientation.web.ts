// A browser window keeps the shape that its user gave it.
export const lockPortrait = async () => {};
