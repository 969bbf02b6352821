import { tickets } from '../data/tickets';
import { type Answers, ok, refused } from '../engine/answers';
import { byId, remove } from '../engine/table';

export const customerAnswers: Answers = {
  deleteComplainTicket: ({ fields, db }) =>
    remove(tickets.of(db), byId(tickets.of(db), fields.ticket_id))
      ? ok({ msg: 'Complaint deleted.' })
      : refused('This complaint does not exist any more.'),
};
