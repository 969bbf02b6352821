import { HeaderButton } from '#/ui/page/HeaderButton';

type Props = { editing: boolean; onFilterPress: () => void; runTickAction: () => void };

/** The pencil that starts editing a follow-up, and from then on the tick that saves it. */
export const AddFollowUpTopBar = ({ editing, onFilterPress, runTickAction }: Props) =>
  editing ? (
    <HeaderButton icon="check" label="Save follow-up" onPress={runTickAction} />
  ) : (
    <HeaderButton icon="pencil-outline" label="Edit follow-up" onPress={onFilterPress} />
  );
