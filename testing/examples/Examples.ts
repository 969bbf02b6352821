import type { ScreenParams } from '#/core/navigation/screens';

/** Parameters with which screens can be opened against the sample data, by the screen's name. */
export type Examples = Partial<ScreenParams>;
