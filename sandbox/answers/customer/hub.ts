import { documentSet } from '../../data/stages/workOrders';
import { type Answers, ok } from '../../engine/answers';
import { aboutProject } from '../aboutProject';
import { customerRow } from '../projects/lists';

const icon_url = Object.entries({
  'Project Information': 'details',
  'Customized Report': 'report',
  'Installer Connected': 'customer',
  'Find More Installer': 'tools',
  'Schedule Visit': 'calendar',
  'Help Desk': 'help',
  Comment: 'chat',
  'Apply Online': 'edit',
  'Application Documents': 'document',
  'Site Survey Photos': 'camera',
  'Document Received': 'order',
  'Make Payment': 'rupee',
  'Payment Request': 'bank',
  'Generation Monitoring': 'chart',
}).map(([title, picture]) => ({ title, url: `/pages/pictures/stages/${picture}.png` }));

export const hubAnswers: Answers = {
  projectDetail: aboutProject('project_id', project =>
    ok({ result: { ...customerRow(project), enquiry_id: project.enquiryId, icon_url } }),
  ),
  getUploadDocuments: aboutProject('proj_id', (project, { db }) => ok({ result: documentSet(db, project) })),
};
