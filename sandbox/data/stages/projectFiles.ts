import { table } from '../../engine/table';
import { staff } from '../coworkers';
import { daysAgo } from '../days';
import { sampleFile } from '../files';

type Message = { projectId: number; from: number; name: string; text: string; file: string; at: Date };

const meera = { projectId: 4711, from: 101, name: 'Meera Raghunathan', file: '' };
const arjun = { projectId: 4711, from: staff.arjun, name: 'Arjun Deshmane', file: '' };

/** What customers and staff have written to each other, the oldest first. */
export const messages = table<Message>('messages', () => [
  { ...meera, text: 'When will the structure arrive?', at: daysAgo(4, '09:12') },
  {
    ...arjun,
    text: 'On Thursday morning. Please keep the lane free until ten; the crane needs its whole width.',
    at: daysAgo(4, '09:40'),
  },
  { ...arjun, text: 'The delivery note.', file: sampleFile('pdf', 'Challan #12.PDF'), at: daysAgo(1, '11:05') },
  { ...meera, text: 'The tank is moved.', file: sampleFile('roof', 'Terrace.JPG'), at: daysAgo(1, '17:26') },
]);

type PlantPhoto = { id: number; project_id: number; file_name: string; file_url: string };

export const plantPhotos = table<PlantPhoto>('plantPhotos', () =>
  [4711, 4711, 4715, 4713, 4719].map((project_id, index) => ({
    id: 31 + index,
    project_id,
    file_name: `plant_${31 + index}.jpg`,
    file_url: sampleFile(index % 2 ? 'roof' : 'modules', `plant_${31 + index}.jpg`),
  })),
);
