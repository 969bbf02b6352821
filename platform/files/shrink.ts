type Drawn = { uri: string; size: number };

const TRIES = 5;

/** Draws a picture anew, smaller each time, until its file has at most so many bytes. */
export async function shrink(most: number, draw: (scale: number) => Promise<Drawn>): Promise<Drawn | undefined> {
  let scale = 1;
  for (let tries = 0; tries < TRIES; tries++) {
    const drawn = await draw(scale);
    if (drawn.size <= most) return drawn;
    scale *= Math.sqrt(most / drawn.size) * 0.9; // the bytes follow the area
  }
}
