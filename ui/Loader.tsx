import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useStore } from '#/core/store/useStore';
import { onBackPress } from '#/platform/backButton';

/** Covers the app while a call is on its way, and takes every touch and the Back button. */
export function Loader() {
  const isLoading = useStore(state => state.loading.isLoading);
  // Added anew when it turns on, so that it hears of Back before the screens do.
  useEffect(() => onBackPress(() => isLoading), [isLoading]);
  if (!isLoading) return null;
  return (
    <View style={styles.cover} accessibilityRole="progressbar" accessibilityLabel="Loading">
      <ActivityIndicator size="large" color="#fff" />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.5)' },
});
