import { isSet } from '#/core/api/flags';
import { useServerRecord } from '#/core/api/useServerRecord';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { Loaded } from '#/ui/page/states';
import type { EnquiryTimeline } from './timeline';
import { timelineCards } from './timelineCards';

/** How far the order of an enquiry has come: a card for each stage that the server reports. */
export function EnquiryHistoryDetailsScreen({ route }: ScreenProps<'EnquiryDetailsScreen'>) {
  const enquiry_id = asText(route.params.enquiryID);
  const isKnown = enquiry_id !== '';
  const record = useServerRecord<{ result?: EnquiryTimeline }>(
    'marketPlaceEnquiryDetails',
    { enquiry_id },
    { when: isKnown },
  );
  return (
    <Screen>{isKnown && <Loaded from={record}>{({ result }) => <Cards timeline={result || {}} />}</Loaded>}</Screen>
  );
}

const Cards = ({ timeline }: { timeline: EnquiryTimeline }) =>
  timelineCards
    .filter(({ flag }) => isSet(timeline[flag]))
    .map(({ key, title, beside, body }) => (
      <Section key={key} title={title} beside={beside?.(timeline)} folds={key === 'Enquiry' ? 'open' : 'closed'}>
        {body(timeline)}
      </Section>
    ));
