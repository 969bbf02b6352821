import { formatDay } from '#/core/values/dates';
import { coworkerName } from '../data/coworkers';
import { clockTime } from '../data/days';
import { projectOrLead } from '../data/leads';
import { hasReached, type Project, projects, projectsOf } from '../data/projects';
import { remarks } from '../data/remarks';
import { type Answers, ok, page, refused } from '../engine/answers';
import { byName, type Db } from '../engine/table';

const rowOf = ({ id, name, category, stage, site, created }: Project) => ({
  id,
  name,
  cus_type: category.name,
  stages: stage,
  address: site.address,
  city: site.city,
  lat: String(site.latitude),
  lon: String(site.longitude),
  proj_date: formatDay(created),
  proj_time: clockTime(created),
});

const customerRow = (project: Project) => ({ ...rowOf(project), capacity_kw: project.capacity });

const staffRow = (project: Project, db: Db) => ({
  ...rowOf(project),
  capacity: String(project.capacity),
  customer_mobile: project.contact.mobile,
  inquiry_id: String(project.enquiryId ?? ''),
  lead_id: project.leadId,
  branch_id: project.branchId,
  is_available_branch: Number(project.branchId !== null),
  is_pv_module: Number(hasReached(project, 'Execution')),
  inverter_info: { ProjectInfo: { is_online_status: project.loggerStatus } },
  last_comments: remarks
    .of(db)
    .filter(({ project_id }) => project_id === String(project.id))
    .slice(0, 1),
  projectcreator: coworkerName(project.createdBy),
});

export const projectsAnswers: Answers = {
  projectInformation: ({ fields, db }) => {
    const project = projectOrLead(db, fields.project_id);
    if (!project) return refused('This project does not exist any more.');
    const place = `https://maps.example/search?q=${encodeURIComponent(project.site.address)}`;
    return ok({
      result: [
        { key: 'Project Name', text: project.name },
        { key: 'Category', text: project.category.name },
        { key: 'Capacity', text: `${project.capacity} kW` },
        { key: 'Stage', text: project.stage },
        { key: 'Address', text: project.site.address },
        { key: 'Mobile', text: project.contact.mobile },
        { key: 'Geo Location', text: `<a href="${place}">Open on the map</a>` },
        { key: 'Consumer Photo', text: '-' },
        { key: 'Created by', text: `${coworkerName(project.createdBy)}, ${formatDay(project.created)}` },
      ],
    });
  },
  getProProjects: ({ fields, db }) => {
    const found = byName(projects.of(db), fields.proj_name);
    return ok(
      page(
        found.map(project => staffRow(project, db)),
        fields.page,
      ),
    );
  },
  projectList: ({ fields, db, account }) =>
    ok(page(byName(projectsOf(db, account), fields.proj_name).map(customerRow), fields.page)),
};
