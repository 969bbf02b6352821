import { StyleSheet, View } from 'react-native';
import { type FileRecord, isStored } from '#/core/files/fileRecord';
import { DeleteButton } from '#/ui/controls/rowButtons';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { fontSize } from '#/ui/theme/fontSize';
import { keyOf } from './keyOf';
import { Thumbnail } from './Thumbnail';

type Props = {
  files: FileRecord[];
  label?: string;
  readOnly: boolean;
  onOpen: (file: FileRecord) => void;
  onDescribe: (index: number, text: string) => void;
  onRemove: (index: number) => void;
};

/** The files of a field below each other, each with a text. Those on the server are there to be read. */
export function FileRows({ files, label, readOnly, onOpen, onDescribe, onRemove }: Props) {
  return files.map((file, index) => {
    const fixed = readOnly || isStored(file);
    return (
      <View key={keyOf(file)} style={styles.row}>
        <Thumbnail file={file} onPress={() => onOpen(file)} />
        <View style={styles.text}>
          <FloatingTextInput
            label={label}
            inputValue={file.description}
            onChangeText={text => onDescribe(index, text)}
            multiline
            editable={!fixed}
            editableBg={!fixed}
            textStyle={styles.description}
          />
        </View>
        {!fixed && <DeleteButton label={`Remove ${file.name}`} onPress={() => onRemove(index)} />}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 6 },
  text: { flex: 1 },
  description: { fontSize: fontSize.mediumSize },
});
