import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { alertUser } from '#/core/dialogs';
import { openFileOnWeb } from '#/core/files/documents';
import { asText } from '#/core/values/conversions';
import type { Loose } from '#/core/values/Loose';
import { Icon } from '#/ui/controls/Icon';
import { IconButton } from '#/ui/controls/IconButton';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { Documents } from './timeline';

// An order's papers open outside the app, by their address; nothing is written to the device.
function openDocument(url: Loose, whenMissing: string) {
  if (!url) void alertUser('Error', whenMissing);
  else void openFileOnWeb(asText(url), () => alertUser('Error', 'Unable to open the document.'));
}

export const DownloadButton = ({ label, url }: { label: string; url: Loose }) => (
  <IconButton
    icon="download"
    label={label}
    size={20}
    color={colors.primary}
    onPress={() => openDocument(url, 'Invalid document URL.')}
    style={styles.download}
  />
);

/** Documents side by side; with a title, in a box of their own. */
export function DocumentTiles({ title, documents }: { title?: string; documents: Documents }) {
  return (
    <View style={title !== undefined && styles.box}>
      {title !== undefined && <Text style={CommonStyles.regularBold}>{title}</Text>}
      <ScrollView horizontal contentContainerStyle={styles.tiles}>
        {listOf(documents).map((document, index) => (
          <Pressable
            key={index}
            accessibilityRole="button"
            accessibilityLabel={asText(document.title)}
            onPress={() => openDocument(document.documentUrl, 'Invalid document object.')}
            style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
          >
            <View style={styles.sheet}>
              <Icon name="file-pdf-box" size={52} color={colors.errorText} />
            </View>
            <Text style={[CommonStyles.small, styles.caption]}>{document.title}</Text>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  download: { marginVertical: -12, marginHorizontal: -8 }, // a finger's size that leaves its line low
  box: { gap: 6, padding: 10, borderRadius: 10, backgroundColor: colors.editTextDisableBackgroundColor },
  tiles: { gap: 12, padding: 3 },
  tile: { width: 80, gap: 6 },
  pressed: { opacity: 0.6 },
  sheet: {
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: colors.white,
    boxShadow: '0px 1px 3px rgba(0, 0, 0, 0.2)',
  },
  caption: { textAlign: 'center' },
});
