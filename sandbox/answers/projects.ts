import { byName, projects } from '../data/projects';
import { type Answers, ok, page, refused } from '../engine/answers';

export const projectsAnswers: Answers = {
  projectInformation: ({ fields, db }) => {
    const project = projects.of(db).find(({ id }) => String(id) === fields.project_id);
    if (!project) return refused('This project does not exist any more.');
    const place = `https://maps.example/search?q=${encodeURIComponent(project.address)}`;
    return ok({
      result: [
        { key: 'Project Name', text: project.name },
        { key: 'Category', text: project.cus_type },
        { key: 'Capacity', text: `${project.capacity_kw} kW` },
        { key: 'Stage', text: project.stages },
        { key: 'Address', text: project.address },
        { key: 'Mobile', text: project.customer_mobile },
        { key: 'Geo Location', text: `<a href="${place}">Open on the map</a>` },
        { key: 'Consumer Photo', text: '-' },
        { key: 'Created by', text: `${project.projectcreator}, ${project.proj_date}` },
      ],
    });
  },
  getProProjects: ({ fields, db }) => ok(page(byName(projects.of(db), fields.proj_name), fields.page)),
  projectList: ({ fields, db, account }) => {
    const own = projects.of(db).filter(({ customer }) => customer === account?.record.cus_id);
    return ok(page(byName(own, fields.proj_name), fields.page));
  },
};
