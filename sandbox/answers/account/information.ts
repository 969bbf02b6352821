import { incentivesOf, training } from '../../data/information';
import { states } from '../../data/places';
import { type Answers, ok } from '../../engine/answers';

export const informationAnswers: Answers = {
  financialIncentives: () =>
    ok({
      result: states
        .map(({ name }) => name)
        .toSorted()
        .map(name => ({ state: name, value: name })),
    }),
  getfinancialincentives: ({ fields }) => ok({ result: incentivesOf(fields.state ?? '') }),
  training: () => ok({ data: training }),
};
