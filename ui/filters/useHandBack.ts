import { useNavigation } from '@react-navigation/native';

/** How a filter screen ends: it hands the new filters to its list, and goes back to it. */
export function useHandBack<Filters>(onGoBack: (filters: Filters) => void) {
  const navigation = useNavigation();
  return (filters: Filters) => {
    onGoBack(filters);
    navigation.goBack();
  };
}
