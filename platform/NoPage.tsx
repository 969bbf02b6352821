import { StyleSheet, Text, View } from 'react-native';

export const isWebAddress = (url?: string) => /^https?:\/\//i.test(url ?? '');

/** Stands where a page would, when what should lead to it is no web address. */
export const NoPage = () => (
  <View style={styles.page}>
    <Text style={styles.text}>This page has no web address.</Text>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { fontFamily: 'sans_pro_regular', fontSize: 16 },
});
