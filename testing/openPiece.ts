import type { ComponentType } from 'react';
import { screens } from '#/app/screens';
import { openApp } from './openApp';

const host = screens.AboutUs!;
const { component } = host;

/** Opens the app with a piece that has no screen of its own on top of the stack, above "Faq". */
export function openPiece(Piece: ComponentType, options?: Omit<NonNullable<Parameters<typeof openApp>[0]>, 'at'>) {
  host.component = () => Piece;
  return openApp({ ...options, at: { stack: ['Faq', 'AboutUs'] } });
}

afterEach(() => void (host.component = component));
