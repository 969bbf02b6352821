import { useRoute } from '@react-navigation/native';
import { PlainPage, WayOut } from './PlainPage';

/** Stands for a screen that is still to come. */
function NotAvailableYet() {
  const { name } = useRoute();
  return (
    <PlainPage
      icon="solar-power-variant-outline"
      title="Not available yet"
      text="This part of the app is still being built."
      testID={`not-available-${name}`}
    >
      <WayOut />
    </PlainPage>
  );
}

/** The `component` of a row whose screen is still to come. */
export const notAvailableYet = () => NotAvailableYet;
