import { formatDay, formatTime, parseDay } from '#/core/values/dates';
import { projects } from '../data/projects';
import type { Account } from '../engine/accounts';
import { type Answers, ok, page, refused } from '../engine/answers';
import { type Db, table } from '../engine/table';

type Kind = {
  /** `code` says where a tap leads, `type` what the log can be narrowed to. */
  code: number;
  type: '1' | '2' | '3';
  title: string;
  /** About a project, or about someone who is not a customer yet. */
  body: (project: string, someone: string) => string;
  /** About no single project. */
  general?: true;
  /** Who is told. */
  to: 'customer' | 'staff' | 'both';
};

const kinds: Kind[] = [
  {
    code: 105,
    type: '1',
    to: 'both',
    title: 'Site survey completed',
    body: name => `The survey of ${name} is done. The photos and measurements can be seen in the project.`,
  },
  {
    code: 1,
    type: '3',
    to: 'staff',
    general: true,
    title: 'New lead from the QUORVI lead service',
    body: (_, someone) => `${someone} asks for a rooftop plant. Please accept or reject the lead within 24 hours.`,
  },
  {
    code: 4,
    type: '1',
    to: 'both',
    title: 'Visit scheduled',
    body: name => `Arjun Deshmane visits ${name} tomorrow between 10:00 AM and 12:00 PM.`,
  },
  {
    code: 101,
    type: '2',
    to: 'staff',
    general: true,
    title: 'New enquiry',
    body: (_, someone) => `${someone} wants to know what a plant for lifts and pumps would cost.`,
  },
  {
    code: 115,
    type: '1',
    to: 'both',
    title: 'Payment requested',
    body: name => `The milestone “Structure and modules delivered on site” of ${name} is due in 7 days.`,
  },
  {
    code: 11,
    type: '1',
    to: 'staff',
    title: 'Project assigned to you',
    body: name => `Lata Verghis has assigned ${name} to you.`,
  },
  {
    code: 112,
    type: '1',
    to: 'staff',
    general: true,
    title: 'Payment due',
    body: () => 'Two payment requests addressed to your company are open.',
  },
  {
    code: 113,
    type: '1',
    to: 'customer',
    title: 'Payment received',
    body: name => `Thank you! We have received your payment for ${name}.`,
  },
  {
    code: 2,
    type: '1',
    to: 'customer',
    general: true,
    title: 'Your projects at a glance',
    body: () => 'See how far your projects have come since last week.',
  },
  {
    code: 107,
    type: '1',
    to: 'both',
    title: 'Material dispatched',
    body: name => `Modules and inverter for ${name} have left our store and arrive within three days.`,
  },
  {
    code: 114,
    type: '1',
    to: 'staff',
    general: true,
    title: 'Payment requests waiting',
    body: () => 'Four customers have not answered their payment requests yet.',
  },
  {
    code: 111,
    type: '1',
    to: 'both',
    general: true,
    title: 'Subsidy rules have changed',
    body: () =>
      'From next month on, subsidies are paid straight into the bank account that the electricity bill names.',
  },
];

const askers = [
  'Lakeview Cooperative Housing Society, Wing B and C,',
  'Sushila Wankhade from Hirabaug',
  'Shreeji Dairy, Ratankosh,',
  'A school in Meghpada',
];

type Message = { kind: Kind; project: number | undefined; sent: Date; is_read: number };

const HOUR = 3_600_000;

const messages = table<Message>('notifications', () => {
  const now = Date.now();
  return Array.from({ length: 48 }, (_, index): Message => {
    const kind = kinds[index % kinds.length]!;
    return {
      kind,
      project: kind.general ? undefined : 4711 + ((index * 3) % 8),
      sent: new Date(now - HOUR * (0.1 + index * index * 0.6)), // many of today, fewer of the weeks before
      is_read: Number(index > 6 || index === 3),
    };
  });
});

function asShown(date: Date) {
  const [hours, minutes] = formatTime(date).split(':');
  return `${formatDay(date)} ${String(Number(hours) % 12 || 12).padStart(2, '0')}:${minutes} ${Number(hours) < 12 ? 'AM' : 'PM'}`;
}

const daysAgo = (days: number) => {
  const now = new Date();
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() - days);
};

/** From the first moment of a range to the first one after it. */
function rangeOf({
  date_range_id,
  start_date,
  end_date,
}: Record<string, string>): [Date | undefined, Date | undefined] {
  if (date_range_id === '1') return [daysAgo(0), undefined];
  if (date_range_id === '2') return [daysAgo(1), daysAgo(0)];
  if (date_range_id === '3') return [daysAgo(7), undefined];
  if (date_range_id !== '4') return [undefined, undefined];
  const last = parseDay(end_date);
  return [parseDay(start_date), last && new Date(last.getFullYear(), last.getMonth(), last.getDate() + 1)];
}

/** The messages for an account, each with its project. */
function messagesFor(db: Db, account: Account | undefined) {
  const known = projects.of(db);
  return messages.of(db).flatMap(message => {
    const project = known.find(({ id }) => id === message.project);
    const { to } = message.kind;
    const isTold = account?.record.is_installer_rewamp
      ? to !== 'customer'
      : account && to !== 'staff' && (!project || project.customer === account.record.cus_id);
    return isTold ? [{ message, project }] : [];
  });
}

export const notificationsAnswers: Answers = {
  notifications: ({ fields, db, account }) => {
    const [from, until] = rangeOf(fields);
    const rows = messagesFor(db, account)
      .filter(({ message: { kind } }) => !fields.notification_type || fields.notification_type === kind.type)
      .filter(({ message: { sent } }) => !(from && sent < from) && !(until && sent >= until))
      .map(({ message: { kind, sent, is_read }, project }) => ({
        title: kind.title,
        body: kind.body(project?.name ?? '', askers[sent.getDate() % askers.length]!),
        created: asShown(sent),
        is_read,
        notification_type: kind.code,
        project_id: project?.id ?? '',
      }));
    return ok(page(rows, fields.page));
  },
  // It is told the project, not the message: everything about that project counts as read.
  markAsRead: ({ fields, db, account }) => {
    if (!account) return refused('Please sign in first.');
    for (const { message, project } of messagesFor(db, account)) {
      if (String(project?.id ?? '') === fields.id) message.is_read = 1;
    }
    return ok();
  },
};
