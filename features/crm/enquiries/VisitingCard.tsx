import { useWindowDimensions } from 'react-native';
import { CustomImageComponent } from '#/ui/viewers/CustomImageComponent';

/** The photo of a customer's visiting card, if there is one: a square of this share of the window's width. */
export function VisitingCard({ address, share }: { address?: string | null; share: number }) {
  const side = useWindowDimensions().width * share;
  if (!address) return null;
  return (
    <CustomImageComponent
      source={address}
      fit="cover"
      label="Visiting card"
      style={{ width: side, height: side, borderRadius: 5 }}
    />
  );
}
