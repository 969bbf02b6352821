import { useRef, useState } from 'react';
import type { View } from 'react-native';
import { toast } from '#/core/api/tell';
import { writeDocument } from '#/platform/files/documents';
import { pictureOf } from '#/platform/files/pictureOf';

/** A stroke lies in one piece, or a long one in several. */
export type Stroke = { pieces: string[]; color: string; width: number };

/** The strokes with one more piece: a new stroke, or more of the last one. */
function withPiece(strokes: Stroke[], piece: string, look: Omit<Stroke, 'pieces'>, continues: boolean) {
  const last = strokes.at(-1);
  if (!continues || !last) return [...strokes, { ...look, pieces: [piece] }];
  return [...strokes.slice(0, -1), { ...last, pieces: [...last.pieces, piece] }];
}

/** The strokes of a drawing. */
export function useDrawing() {
  const surface = useRef<View>(null);
  const [strokes, setStrokes] = useState<Stroke[]>([]);
  return {
    surface,
    strokes,
    add: (...piece: [path: string, look: Omit<Stroke, 'pieces'>, continues: boolean]) =>
      setStrokes(known => withPiece(known, ...piece)),
    undo: () => setStrokes(known => known.slice(0, -1)),
    clear: () => setStrokes([]),
    /** The drawing as the data URL of a PNG. */
    picture: () => orSay(() => pictureOf(surface.current!)),
  };
}

export type Drawing = ReturnType<typeof useDrawing>;

/** What the work gives, or nothing once the user knows that it failed. */
async function orSay<Result>(work: () => Promise<Result>) {
  try {
    return await work();
  } catch {
    toast('The drawing could not be saved. Please try again.');
  }
}

const bytesOf = (dataUrl: string) =>
  Uint8Array.from(atob(dataUrl.replace(/^data:image\/(png|jpe?g);base64,/, '')), sign => sign.charCodeAt(0));

/** Writes a picture into the documents and gives its address. Without one, the user has been told. */
export const keepPicture = (name: string, picture: string) => orSay(async () => writeDocument(name, bytesOf(picture)));

/** What a signature's file is called. */
export const signatureName = (type: string) =>
  `E_signature_${type.toLowerCase().replace(/\s+/g, '_')}_${Date.now()}.png`;
