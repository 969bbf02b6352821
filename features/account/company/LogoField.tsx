import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { alertUser } from '#/core/dialogs';
import type { FileRecord } from '#/core/files/fileRecord';
import { openByName } from '#/core/navigation/navigation';
import { ImageDocPicker } from '#/ui/attachments/ImageDocPicker';
import { mayAddFiles } from '#/ui/attachments/mayAddFiles';
import { Icon } from '#/ui/controls/Icon';
import { IconButton } from '#/ui/controls/IconButton';
import { colors } from '#/ui/theme/colors';
import { CustomImageComponent } from '#/ui/viewers/CustomImageComponent';

type Props = { files: FileRecord[]; onFileSelect: (files: FileRecord[]) => void };

/** The company's logo in a round frame, with a button that replaces it. */
export function LogoField({ files: [logo], onFileSelect }: Props) {
  const [picking, setPicking] = useState(false);

  function view() {
    if (logo) openByName('ImageViewer', { imageList: [logo.uri], index: 0 });
    else void alertUser('No Image Selected', 'Please select an image first.');
  }

  async function pick() {
    if (await mayAddFiles()) setPicking(true);
  }

  return (
    <View style={styles.place}>
      <Pressable accessibilityRole="imagebutton" accessibilityLabel="Company logo" onPress={view} style={styles.frame}>
        {logo ? (
          <CustomImageComponent source={logo} style={styles.picture} />
        ) : (
          <Icon name="image-outline" size={44} color={colors.upDownImgColor} />
        )}
      </Pressable>
      <IconButton
        icon="pencil"
        label="Change the logo"
        size={20}
        color={colors.white}
        onPress={() => void pick()}
        style={styles.edit}
      />
      <ImageDocPicker
        isImageModalVisible={picking}
        toggleImageModal={() => setPicking(false)}
        cameraEnabled
        galleryEnabled
        onImageSelect={([picture]) => {
          setPicking(false);
          if (picture) onFileSelect([picture]);
        }}
      />
    </View>
  );
}

const SIZE = 112;

const styles = StyleSheet.create({
  place: { alignSelf: 'center', width: SIZE, height: SIZE, marginVertical: 4 },
  frame: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.white,
    boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.2)',
  },
  picture: { width: SIZE, height: SIZE },
  edit: {
    position: 'absolute',
    right: -8,
    bottom: -8,
    borderRadius: 22,
    borderWidth: 3,
    borderColor: colors.windowBackground,
    backgroundColor: colors.primary,
  },
});
