import type { Ref } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { formatDay, formatTime, yearFirst } from '#/core/values/dates';
import { Icon } from '#/ui/controls/Icon';
import { colors } from '#/ui/theme/colors';
import { fonts } from '#/ui/theme/CommonStyles';
import type { Whereabouts } from './useWhereabouts';

export type Photo = { uri: string; taken: Date };

type Props = { photo: Photo; whereabouts: Whereabouts; ref: Ref<View> };

/** A photo under a box that says where and when it was taken. What is seen here is what is saved. */
export function StampedPhoto({ photo: { uri, taken }, whereabouts, ref }: Props) {
  const { city, address, latitude = '', longitude = '' } = whereabouts;
  return (
    <View ref={ref} collapsable={false} style={styles.frame}>
      <Image
        source={{ uri }}
        resizeMode="cover"
        resizeMethod="resize"
        fadeDuration={0}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.box}>
        <View style={styles.tile}>
          <Icon name="map-marker-radius" size={32} />
        </View>
        <View style={styles.wide}>
          <View style={styles.firstLine}>
            <Text style={[styles.text, styles.wide]}>{city}</Text>
            <Text style={styles.text}>{`${yearFirst(formatDay(taken))} ${formatTime(taken)}`}</Text>
          </View>
          <Text style={styles.text} numberOfLines={2}>
            {address}
          </Text>
          <Text style={styles.text}>{`Lat: ${latitude}, Lng: ${longitude}`}</Text>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, justifyContent: 'flex-end', backgroundColor: colors.black },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    margin: 10,
    padding: 10,
    borderRadius: 8,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  tile: {
    width: 50,
    height: 50,
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#ccc',
  },
  wide: { flex: 1 },
  firstLine: { flexDirection: 'row', gap: 8 },
  text: { fontFamily: fonts.regular, fontSize: 12, color: colors.white },
});
