import { useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { openFile } from '#/core/files/documents';
import type { FileRecord } from '#/core/files/fileRecord';
import { ImageDocPicker } from '#/ui/attachments/ImageDocPicker';
import { Icon } from '#/ui/controls/Icon';
import { IconButton } from '#/ui/controls/IconButton';
import { colors } from '#/ui/theme/colors';
import { CommonStyles, noOutline } from '#/ui/theme/CommonStyles';
import { useUnsavedWork } from '#/ui/unsaved/useUnsavedWork';
import { CustomImageComponent } from '#/ui/viewers/CustomImageComponent';
import { truncateFileName } from './truncateFileName';

type Picked = { file: FileRecord; isPhoto: boolean };

type Props = {
  /** The title of the sheet from which a file is attached. */
  sheetTitle: string;
  /** Asks for the camera and the pictures before a photo is attached. */
  asksPermission?: boolean;
  /** Says whether the server took the message. One that it didn't take stays in the box with its file. */
  onSend: (text: string, file: FileRecord | undefined) => Promise<boolean>;
  /** Hears whether a file waits in the box, for a screen that can end without its Back. */
  onFileWaits?: (waits: boolean) => void;
};

/** The box in which a message with at most one file is written: the `footer` of a `Screen`. */
export function MessageComposer({ sheetTitle, asksPermission, onSend, onFileWaits }: Props) {
  const [text, setText] = useState('');
  const [picked, setPicked] = useState<Picked>();
  const [choosing, setChoosing] = useState(false);
  useUnsavedWork(picked !== undefined);

  function hold(next: Picked | undefined) {
    setPicked(next);
    onFileWaits?.(next !== undefined);
  }

  function take([file]: FileRecord[], isPhoto: boolean) {
    setChoosing(false);
    if (file) hold({ file, isPhoto });
  }

  async function submit() {
    if (!text.trim() || !(await onSend(text, picked?.file))) return;
    setText('');
    hold(undefined);
  }

  return (
    <>
      {picked && <Preview {...picked} onRemove={() => hold(undefined)} />}
      <View style={styles.row}>
        <TextInput
          accessibilityLabel="Type a message"
          placeholder="Type a message"
          placeholderTextColor={colors.textGray}
          value={text}
          onChangeText={setText}
          style={[CommonStyles.regular, styles.input]}
        />
        <IconButton icon="paperclip" label="Attach" color={colors.primary} onPress={() => setChoosing(!picked)} />
        <IconButton icon="send" label="Send" size={20} color={colors.white} onPress={submit} style={styles.send} />
      </View>
      <ImageDocPicker
        title={sheetTitle}
        isImageModalVisible={choosing}
        toggleImageModal={() => setChoosing(false)}
        onImageSelect={files => take(files, true)}
        onDocSelect={files => take(files, false)}
        cameraEnabled
        galleryEnabled
        documentEnabled
        anyFile
        asksPermission={asksPermission}
      />
    </>
  );
}

function Preview({ file, isPhoto, onRemove }: Picked & { onRemove: () => void }) {
  return (
    <View style={styles.row}>
      {isPhoto ? (
        <CustomImageComponent source={file} fit="cover" label={file.name} style={styles.photo} />
      ) : (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`Open ${file.name}`}
          onPress={() => void openFile(file)}
          style={styles.document}
        >
          <Icon name="file-pdf-box" size={50} color={colors.errorText} />
          <Text style={CommonStyles.extraSmall}>{truncateFileName(file.name)}</Text>
        </Pressable>
      )}
      <IconButton icon="close-circle" label={`Remove ${file.name}`} onPress={onRemove} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  input: {
    flex: 1,
    minWidth: 0, // a browser's field keeps a width of its own otherwise
    minHeight: 45,
    paddingHorizontal: 16,
    borderRadius: 23,
    backgroundColor: colors.light_gray,
    ...noOutline,
  },
  send: { width: 45, height: 45, borderRadius: 23, backgroundColor: colors.primary },
  photo: { width: 50, height: 50, borderRadius: 6 },
  document: { alignItems: 'center' },
});
