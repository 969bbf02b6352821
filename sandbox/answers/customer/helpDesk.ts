import { formatDay } from '#/core/values/dates';
import { coworkerName, coworkers } from '../../data/coworkers';
import { clockTime, dayAndClockTime } from '../../data/days';
import { people } from '../../data/people';
import { type Project, projectsOf } from '../../data/projects';
import {
  closesDirectly,
  type Ticket,
  ticketMessages,
  ticketNumber,
  tickets,
  ticketSubjects,
} from '../../data/service/tickets';
import { type Answers, type Ask, type GivenAnswer, ok, page, refused } from '../../engine/answers';
import { byId, byName, type Db, nextId, remove } from '../../engine/table';
import { aboutProject } from '../aboutProject';
import { OTP } from '../account/accountAnswers';
import { fits } from '../narrowing';

const ALL = '3';

const aboutTicket = (answer: (ticket: Ticket, ask: Ask) => GivenAnswer) => (ask: Ask) => {
  const ticket = byId(tickets.of(ask.db), ask.fields.ticket_id);
  return ticket ? answer(ticket, ask) : refused('This complaint does not exist any more.');
};

const rowOf = (ticket: Ticket, { id, name, contact, site }: Project) => ({
  ticket_id: ticket.id,
  ticket_no: ticketNumber(ticket),
  project_id: id,
  project_name: name,
  subject: byId(ticketSubjects, ticket.subjectId)?.subject,
  status: ticket.status,
  resolved_by: coworkerName(ticket.assignee),
  created_date: dayAndClockTime(ticket.created),
  customer_mobile: contact.mobile,
  latitude: String(site.latitude ?? 0),
  longitude: String(site.longitude ?? 0),
  directClose: Number(closesDirectly(ticket)),
  closeticketflag: Number(closesDirectly(ticket)),
});

const nameOf = (db: Db, id: unknown) =>
  people.of(db).find(({ record }) => record.cus_id === id)?.record.name ?? coworkerName(id);

function write({ id: ticketId }: Ticket, { fields, files, account, db }: Ask) {
  const [authorId, url] = [account?.record.cus_id, files('file')[0]?.url ?? ''];
  ticketMessages.of(db).push({ ticketId, authorId, text: fields.comment ?? '', url, written: new Date() });
}

function close(ticket: Ticket, ask: Ask) {
  if (ticket.status === 0) return refused('This ticket is closed already.');
  write(ticket, ask);
  ticket.status = 0;
  return ok({ msg: 'Ticket closed.' });
}

export const helpDeskAnswers: Answers = {
  getTickets: ({ fields, db, account }) => {
    const { filter, subject, project_id, project_name } = fields;
    const projects = byName(projectsOf(db, account), project_name);
    const rows = tickets.of(db).flatMap(ticket => {
      const project = byId(projects, ticket.projectId);
      const isWanted =
        (filter === ALL || filter === String(ticket.status)) &&
        fits(subject, ticket.subjectId) &&
        fits(project_id, ticket.projectId);
      return project && isWanted ? [rowOf(ticket, project)] : [];
    });
    const raisecomplain = Number(!byId(projectsOf(db, account), project_id)?.readOnly);
    return { ...(rows.length ? ok(page(rows, fields.page)) : refused('No ticket found.')), raisecomplain };
  },

  getSubjectList: () => ok({ result: ticketSubjects }),

  generateTicket: aboutProject('project_id', (project, ask) => {
    const subject = byId(ticketSubjects, ask.fields.subject_id);
    if (!subject) return refused('Please select a subject.');
    const all = tickets.of(ask.db);
    const ticket = {
      id: nextId(all, 'id'),
      projectId: project.id,
      subjectId: subject.id,
      status: 1,
      assignee: null,
      created: new Date(),
    };
    all.unshift(ticket);
    write(ticket, ask);
    return ok({ msg: `Complaint ${ticketNumber(ticket)} raised.` });
  }),

  deleteComplainTicket: aboutTicket((ticket, { db }) => {
    remove(tickets.of(db), ticket);
    return ok({ msg: 'Complaint deleted.' });
  }),

  serviceCoworkerList: aboutTicket(({ assignee }) =>
    ok({
      result: coworkers
        .filter(({ id, departments }) => id === assignee || departments.includes('Service'))
        .map(({ id, name, email }) => ({ id, text: name, email, selected: id === assignee ? '' : 0 })),
    }),
  ),

  assignTicket: aboutTicket((ticket, { fields }) => {
    const coworker = byId(coworkers, fields.coworker);
    if (!coworker) return refused('This co-worker does not exist.');
    ticket.assignee = coworker.id;
    return ok({ msg: `Ticket assigned to ${coworker.name}.` });
  }),

  ticketHistory: aboutTicket(({ id }, { db }) => {
    const comments = ticketMessages
      .of(db)
      .filter(({ ticketId }) => ticketId === id)
      .map(({ authorId, text, url, written }) => ({
        cus_id: String(authorId),
        customer_name: nameOf(db, authorId),
        comment: text,
        file_name: url,
        time: clockTime(written),
        created_date: formatDay(written),
      }));
    return ok({ result: { comments } });
  }),

  // This one has its words in `message`.
  replayTicket: aboutTicket((ticket, ask) => {
    if (ticket.status === 0) return { type: 'error', message: 'This ticket is closed.' };
    write(ticket, ask);
    return { type: 'ok', message: 'Reply sent.' };
  }),

  sendCloseTicketOtp: aboutTicket(ticket => {
    ticket.pinSent = true;
    return ok({ msg: 'The PIN has been sent to the customer.' });
  }),

  closeTicket: aboutTicket((ticket, ask) =>
    ticket.pinSent && ask.fields.verify_pin === OTP ? close(ticket, ask) : refused('The PIN is not correct.'),
  ),

  closedTicketSupper: aboutTicket((ticket, ask) =>
    closesDirectly(ticket) ? close(ticket, ask) : refused("This ticket needs the customer's PIN."),
  ),
};
