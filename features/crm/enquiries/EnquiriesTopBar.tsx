import { FollowUpTopBar } from '#/ui/page/FollowUpTopBar';
import { HeaderButton } from '#/ui/page/HeaderButton';

type Props = { onDownloadPress: () => void; onFilterPress: () => void };

export const EnquiriesTopBar = ({ onDownloadPress, onFilterPress }: Props) => (
  <>
    <HeaderButton icon="download" label="Download as Excel" onPress={onDownloadPress} />
    <FollowUpTopBar filterIcon="filter-outline" onFilterPress={onFilterPress} />
  </>
);
