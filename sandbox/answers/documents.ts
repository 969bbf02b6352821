import { sampleFile } from '../data/files';
import { type Answers, ok, refused } from '../engine/answers';

/** The reports that several features ask for. */
export const documentsAnswers: Answers = {
  sendProjectReportToCustomer: ({ fields }) => {
    if (fields.is_download === '1') return ok({ msg: sampleFile('pdf', `Project report #${fields.proj_id}.pdf`) });
    return fields.email?.includes('@')
      ? ok({ msg: `The report is on its way to ${fields.email}.` })
      : refused('Please enter an e-mail address.');
  },
};
