import { branches } from '../../data/branches';
import { coworkerName, coworkers } from '../../data/coworkers';
import {
  type Activity,
  checklistFrom,
  checklists,
  type Group,
  registeredInstallers,
  templates,
} from '../../data/stages/checklists';
import { type Answers, type Ask, ok, refused, withText } from '../../engine/answers';
import { byId, nextId, remove } from '../../engine/table';

const checklistOf = ({ db, fields }: Ask) =>
  checklists.of(db).find(({ projectId }) => String(projectId) === fields.project_id);
const groupsOf = (ask: Ask) => checklistOf(ask)?.groups ?? [];
const activitiesOf = (groups: Group[]) => groups.flatMap(({ activities }) => activities);

const dealers = branches.flatMap(branch => branch.dealers ?? []);
const installers = Object.values(registeredInstallers).flat();

const membersOf = (department: 'Execution' | 'Service') =>
  coworkers
    .filter(({ departments }) => departments.includes(department))
    .map(({ id, name, email }) => ({ id, text: name, name, email }));

function namesOf({ type, ids }: NonNullable<Group['team']>) {
  if (type === '1') return installers.find(({ installer_id }) => String(installer_id) === ids)?.installer_name;
  return ids
    .split('#')
    .map(id => byId<{ id: number; name: string }>(type === '2' ? dealers : coworkers, id)?.name)
    .join(', ');
}

function applyTemplate(ask: Ask) {
  const template = byId(templates, ask.fields.template_id);
  if (!template) return;
  const all = checklists.of(ask.db);
  const groups = all.flatMap(checklist => checklist.groups);
  const firstId = nextId([...groups, ...activitiesOf(groups)], 'id');
  remove(all, checklistOf(ask));
  all.push(checklistFrom(template, Number(ask.fields.project_id), firstId));
}

const groupRecord = ({ id, text, team, activities }: Group) => ({
  id,
  text,
  is_external: team?.type ?? '',
  cust_id: team?.ids ?? null,
  internal_with: Number(team?.coordinator) || null,
  ...(activities.length > 0 && {
    checklist: activities.map(({ id, text, quantity, achieved }) => ({
      id,
      text,
      quantity,
      is_checklist_delete: achieved ? '0' : 1,
    })),
  }),
});

const progressRecord = (activity: Activity) => ({
  id: activity.id,
  text: activity.text,
  quantity: activity.quantity,
  quantity_achieved: activity.achieved,
  status: activity.status,
  start_date: activity.start ?? '',
  end_date: activity.end ?? '',
  checklistimage: activity.photo ?? '',
});

const overviewRecord = (activity: Activity) => ({
  ...progressRecord(activity),
  percent_achieved: Math.round((100 * Number(activity.achieved)) / Number(activity.quantity)) || 0,
  complete_by: activity.completedBy,
});

const assigned = (ask: Ask) => groupsOf(ask).flatMap(({ team, ...group }) => (team ? { ...group, team } : []));

export const checklistAnswers: Answers = {
  executionTemplateMasterData: () => ok({ result: withText(templates) }),

  executionSetting: ask => {
    applyTemplate(ask);
    return ok({
      result: {
        checklist: groupsOf(ask).map(groupRecord),
        executioncowerkerlist: membersOf('Execution'),
        executioncowerkerdealer: dealers.map(({ id, name }) => ({
          id: String(id),
          text: name,
          name,
          email: `${name.split(' ')[0]!.toLowerCase()}@dealer.example`,
        })),
        liasoningcowerkerlist: membersOf('Service'),
        installerlist: registeredInstallers,
        template_name: checklistOf(ask)?.template ?? null,
      },
    });
  },

  deletechecklist: ask =>
    groupsOf(ask).some(({ activities }) => remove(activities, byId(activities, ask.fields.checklist_id)))
      ? ok({ msg: 'Activity deleted.' })
      : refused('This activity does not exist.'),

  assignChecklist: ask => {
    const { checklist_id, is_external = '', cust_id = '', internal_with = '', quantity = '[]' } = ask.fields;
    const group = byId(groupsOf(ask), checklist_id);
    if (!group) return refused('This checklist does not exist.');
    group.team = { type: is_external, ids: cust_id, coordinator: internal_with };
    const quantities: { id: unknown; value: Activity['quantity'] }[] = JSON.parse(quantity);
    for (const activity of group.activities) activity.quantity = byId(quantities, activity.id)?.value ?? null;
    return ok({ msg: 'Checklist assigned.' });
  },

  assignedChecklist: ask => {
    const result = assigned(ask).map(({ id, text, activities }) => ({
      id,
      text,
      checklist: activities.map(progressRecord),
    }));
    return result.length ? ok({ result }) : refused('No Record found.');
  },

  assignDatesAndStatus: ask => {
    for (const sent of JSON.parse(ask.fields.checklist ?? '[]') as Record<string, string>[]) {
      const activity = byId(activitiesOf(groupsOf(ask)), sent.projectchecklistId);
      if (!activity) return refused('This activity does not exist.');
      const status = Number(sent.status);
      if (status && !activity.status) activity.completedBy = coworkerName(ask.account?.record.cus_id);
      Object.assign(activity, { status, achieved: sent.quantity, start: sent.start_date, end: sent.end_date });
    }
    return ok({ type: 'Ok', msg: 'Progress saved.' });
  },

  assignTaskUploadImages: ask => {
    const activity = byId(activitiesOf(groupsOf(ask)), ask.fields.projectchecklistId);
    const [file] = ask.files('checklistimage');
    if (!activity || !file) return refused('The file could not be stored.');
    activity.photo = file.url;
    return ok();
  },

  getAssignedChecklist: ask =>
    ok({
      type: 'Ok',
      result: assigned(ask).map(({ id, text, team, activities }) => ({
        id,
        text,
        is_external: team.type,
        assigned_customers: namesOf(team),
        internal_with: coworkerName(team.coordinator),
        checklist: activities.map(overviewRecord),
      })),
    }),
};
