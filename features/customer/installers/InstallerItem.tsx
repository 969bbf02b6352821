import { InstallerCard } from './InstallerCard';
import { extractValidImages, type InstallerListing } from './listing';

type Props = {
  item: InstallerListing;
  /** Whether the card has a tick, and can be chosen. */
  showCorrectImage?: boolean;
  isSelected: boolean;
  onPress: () => void;
};

/** An installer in a directory. */
export const InstallerItem = ({ item, showCorrectImage = true, isSelected, onPress }: Props) => (
  <InstallerCard
    installer={item}
    phoneNumber={item.mobile}
    badges={extractValidImages(item)}
    {...(showCorrectImage && { ticked: isSelected, onPress })}
  />
);
