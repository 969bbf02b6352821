import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '#/ui/controls/Icon';
import { CommonStyles } from '#/ui/theme/CommonStyles';

/** A site's address behind its marker, in two lines at most. The children end the line. */
export function AddressLine({ address, children }: { address: string | null | undefined; children?: ReactNode }) {
  return (
    <View style={styles.line}>
      <Icon name="map-marker-outline" size={20} />
      <Text numberOfLines={2} style={[CommonStyles.regular, styles.address]}>
        {address}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  address: { flex: 1 },
});
