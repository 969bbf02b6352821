import { Pressable, StyleSheet, Text, View } from 'react-native';
import { type FileRecord, isPicture, isVideo } from '#/core/files/fileRecord';
import { Icon } from '#/ui/controls/Icon';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { CustomImageComponent } from '#/ui/viewers/CustomImageComponent';

type Props = {
  file: FileRecord;
  onPress: () => void;
  /** For a file that has a caption of its own: its name is left out. */
  captioned?: boolean;
};

/** An attached file, small: the picture itself, or what kind of file it is. A tap opens it. */
export function Thumbnail({ file, onPress, captioned = false }: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Open ${file.name}`}
      onPress={onPress}
      style={({ pressed }) => [styles.box, pressed && styles.pressed]}
    >
      {isPicture(file) ? (
        <CustomImageComponent source={file} style={styles.picture} />
      ) : (
        <View style={styles.document}>
          <Icon
            name={isVideo(file) ? 'play-circle-outline' : 'file-pdf-box'}
            size={captioned ? 64 : 36}
            color={isVideo(file) ? colors.primary : colors.errorText}
          />
          {!captioned && (
            <Text numberOfLines={2} style={[CommonStyles.extraSmall, styles.name]}>
              {file.name}
            </Text>
          )}
        </View>
      )}
    </Pressable>
  );
}

const SIZE = 75;

const styles = StyleSheet.create({
  box: { width: SIZE, height: SIZE },
  pressed: { opacity: 0.6 },
  picture: { width: SIZE, height: SIZE, borderRadius: 6 },
  document: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  name: { maxWidth: SIZE, textAlign: 'center' },
});
