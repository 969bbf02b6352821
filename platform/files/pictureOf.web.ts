import type { View } from 'react-native';

const SHARPNESS = 2; // pixels for each point, as a phone's screen has them

function load(address: string) {
  const image = new Image();
  return new Promise<HTMLImageElement>((resolve, reject) => {
    image.onload = () => resolve(image);
    image.onerror = () => reject(new Error('the drawing could not be read'));
    image.src = address;
  });
}

/** Draws the vector pictures of a view on white, which is all that a browser lets a page take of itself. */
export async function pictureOf(view: View) {
  const element = view as unknown as HTMLElement;
  const { width, height } = element.getBoundingClientRect();
  const canvas = Object.assign(document.createElement('canvas'), {
    width: width * SHARPNESS,
    height: height * SHARPNESS,
  });
  const brush = canvas.getContext('2d')!;
  brush.fillStyle = 'white';
  brush.fillRect(0, 0, canvas.width, canvas.height);
  for (const drawing of element.querySelectorAll('svg')) {
    const copy = drawing.cloneNode(true) as SVGElement;
    copy.setAttribute('width', String(width));
    copy.setAttribute('height', String(height));
    copy.setAttribute('viewBox', `0 0 ${width} ${height}`);
    const text = new XMLSerializer().serializeToString(copy);
    brush.drawImage(
      await load(`data:image/svg+xml;charset=utf-8,${encodeURIComponent(text)}`),
      0,
      0,
      canvas.width,
      canvas.height,
    );
  }
  return canvas.toDataURL('image/png');
}
