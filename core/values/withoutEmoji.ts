import { stripping } from './inputFilters';

/** Drops typed emoji and private characters, which the server doesn't store. Whole characters go, never halves. */
export const withoutEmoji = stripping(/\uFE0F|\u200D|[\u2700-\u27BF\uE000-\uF8FF]|[\u{1F000}-\u{10FFFF}]/u);
