/** The style of a round marker with a rim, such as the corner of an outline. */
export const dot = (size: number, backgroundColor: string, borderColor: string) => ({
  width: size,
  height: size,
  borderRadius: size / 2,
  borderWidth: 2,
  backgroundColor,
  borderColor,
});
