/*
 * Turns the flat list of comments into the days that MessageThread shows, renaming the server's
 * fields on the way.
 */
import type { Id } from '#/core/values/Id';
import type { MessageDay } from '#/domain/messages/MessageThread';

export type TicketComment = { cus_id: Id | null } & Record<
  'customer_name' | 'comment' | 'file_name' | 'time' | 'created_date',
  string | null
>;

/** The days in the order in which each first occurs. Nothing is sorted. */
export function groupCommentsByDate(comments: TicketComment[]): MessageDay[] {
  // A Map keeps a key's first position even when it is set again: dates A, B, A give A with two
  // messages, then B. Comments without a date share the null key.
  const days = new Map<string | null, MessageDay>();
  for (const { cus_id, customer_name, comment, file_name, time, created_date: date } of comments) {
    const day = days.get(date) ?? { date, data: [] };
    day.data.push({ authorId: cus_id, author: customer_name, text: comment, fileUrl: file_name, time });
    days.set(date, day);
  }
  return [...days.values()];
}
