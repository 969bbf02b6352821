import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { expectSecondTap } from '#/core/store/secondTap';
import type { IconName } from '#/ui/controls/Icon';
import { IconButton } from '#/ui/controls/IconButton';
import { Layer } from '#/ui/overlays/Layer';
import { colors } from '#/ui/theme/colors';
import { BLACK, inks, strokeWidths } from './inks';

/** What the finger draws with. */
type Pen = { color: string; width: number; erasing: boolean };

export const firstPen: Pen = { color: BLACK, width: 5, erasing: false };

type Props = { pen: Pen; onChange: (pen: Pen) => void; onClear: () => void };

/** The tools of a sketch, in reach of the thumb. */
export function DrawingTools({ pen, onChange, onClear }: Props) {
  const [palette, setPalette] = useState(false);
  const [widths, setWidths] = useState(false);

  return (
    <View>
      {widths && (
        <Widths
          chosen={pen.width}
          onChoose={width => {
            expectSecondTap(); // it would draw a dot
            setWidths(false);
            onChange({ ...pen, width });
          }}
        />
      )}
      <View style={styles.bar}>
        <IconButton
          icon="palette"
          label="Colour"
          color={colors.textGray}
          size={28}
          onPress={() => setPalette(true)}
          style={styles.tool}
        />
        <Tool
          icon="brush"
          label="Pen"
          chosen={!pen.erasing}
          onPress={() => onChange({ ...pen, color: BLACK, erasing: false })}
        />
        <Tool icon="eraser" label="Eraser" chosen={pen.erasing} onPress={() => onChange({ ...pen, erasing: true })} />
        <IconButton
          icon="format-line-weight"
          label="Stroke width"
          color={pen.erasing ? BLACK : pen.color}
          size={28}
          onPress={() => setWidths(!widths)}
          style={styles.tool}
        />
        <View style={styles.space} />
        <IconButton
          icon="delete-sweep-outline"
          label="Clear"
          color={colors.textGray}
          size={28}
          onPress={onClear}
          style={styles.tool}
        />
      </View>
      <Palette
        open={palette}
        chosen={pen.erasing ? undefined : pen.color}
        onClose={() => setPalette(false)}
        onChoose={color => {
          setPalette(false);
          onChange({ ...pen, color, erasing: false });
        }}
      />
    </View>
  );
}

function Tool({
  icon,
  label,
  chosen,
  onPress,
}: {
  icon: IconName;
  label: string;
  chosen: boolean;
  onPress: () => void;
}) {
  return (
    <IconButton
      icon={icon}
      label={label}
      color={chosen ? BLACK : colors.textGray}
      size={28}
      onPress={onPress}
      style={[styles.tool, chosen && styles.chosenTool]}
    />
  );
}

function Widths({ chosen, onChoose }: { chosen: number; onChoose: (width: number) => void }) {
  return (
    <View style={styles.widths}>
      {strokeWidths.map(width => (
        <Pressable
          key={width}
          accessibilityRole="button"
          accessibilityLabel={`Width ${width}`}
          aria-selected={width === chosen}
          onPress={() => onChoose(width)}
          style={[styles.width, width === chosen && styles.chosenWidth]}
        >
          <View style={[styles.dot, { width: width * 2, height: width * 2 }]} />
        </Pressable>
      ))}
    </View>
  );
}

type PaletteProps = { open: boolean; chosen?: string; onClose: () => void; onChoose: (color: string) => void };

function Palette({ open, chosen, onClose, onChoose }: PaletteProps) {
  return (
    <Layer visible={open} onClose={onClose} place="centre">
      <View style={styles.palette}>
        {inks.map(([color, name]) => (
          <Pressable
            key={color}
            accessibilityRole="button"
            accessibilityLabel={name}
            aria-selected={color === chosen}
            onPress={() => onChoose(color)}
            style={styles.ink}
          >
            <View style={[styles.ring, color === chosen && styles.chosenInk]}>
              <View style={[styles.drop, { backgroundColor: color }]} />
            </View>
          </Pressable>
        ))}
      </View>
    </Layer>
  );
}

const CARD = 300;

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  tool: { width: 52, height: 48, borderRadius: 12 },
  chosenTool: { backgroundColor: colors.grey },
  space: { flex: 1 },
  widths: {
    position: 'absolute',
    bottom: 64,
    width: CARD,
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: 8,
    borderRadius: 12,
    backgroundColor: colors.white,
    boxShadow: '0px 2px 10px rgba(0, 0, 0, 0.3)',
  },
  width: { width: 44, height: 44, borderRadius: 8, alignItems: 'center', justifyContent: 'center' },
  chosenWidth: { borderWidth: 2, borderColor: BLACK },
  dot: { borderRadius: 17, backgroundColor: colors.gray },
  palette: {
    width: CARD,
    flexDirection: 'row',
    flexWrap: 'wrap',
    padding: 15,
    borderRadius: 12,
    backgroundColor: colors.white,
  },
  ink: { width: '20%', height: 54, alignItems: 'center', justifyContent: 'center' },
  ring: {
    width: 50,
    height: 50,
    borderRadius: 25,
    borderWidth: 3,
    borderColor: 'transparent',
    alignItems: 'center',
    justifyContent: 'center',
  },
  chosenInk: { borderColor: BLACK },
  drop: { width: 40, height: 40, borderRadius: 20, borderWidth: 1, borderColor: colors.grey },
});
