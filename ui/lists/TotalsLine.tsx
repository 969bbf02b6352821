import { StyleSheet, Text } from 'react-native';
import { CommonStyles } from '#/ui/theme/CommonStyles';

/** What a list holds in all. It keeps its height while it is blank, so that the rows below don't jump. */
export const TotalsLine = ({ text }: { text?: string | null }) => (
  <Text style={[CommonStyles.regular, styles.line]}>{text || ' '}</Text>
);

const styles = StyleSheet.create({ line: { paddingHorizontal: 18, paddingTop: 10 } });
