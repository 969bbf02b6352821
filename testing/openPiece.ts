import type { ComponentType } from 'react';
import { screens } from '#/app/screens';
import { openApp } from './openApp';

const host = screens.AboutUs!;
const { component } = host;

/** Opens the app with a piece that has no screen of its own in the place of "AboutUs", on the stack above "Faq". */
export function openPiece(Piece: ComponentType, options?: Parameters<typeof openApp>[0]) {
  host.component = () => Piece;
  return openApp({ at: { stack: ['Faq', 'AboutUs'] }, ...options });
}

afterEach(() => void (host.component = component));
