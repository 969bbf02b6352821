import { type ReactNode, useRef, useState } from 'react';
import { Keyboard, type LayoutRectangle, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { textOn } from '#/ui/theme/textOn';
import { Layer } from './Layer';
import { type Box, placeBeside } from './placeBeside';

/** A line of a menu. With `onPress` the menu closes first; with `attempt` it closes once that has succeeded. */
export type MenuItem = { text: string; fill?: string; danger?: boolean } & (
  | { onPress: () => unknown }
  | { attempt: () => Promise<boolean> }
);

/** What is false is left out: `[mayEdit && { text: 'Edit', onPress: edit }]`. */
export type MenuItems = readonly (MenuItem | false | null | undefined)[];

type Props = {
  items: MenuItems;
  /** Draws the button that opens the menu. */
  children: (open: () => void) => ReactNode;
};

/** A menu that opens beside a button of the caller's. While it is closed, only the button is there. */
export function PopUpMenu({ items, children }: Props) {
  const anchor = useRef<View>(null);
  const [isOpen, setIsOpen] = useState(false);
  const [button, setButton] = useState<Box>();
  const measure = () =>
    anchor.current?.measure((_left, _top, width, height, x, y) => setButton({ x, y, width, height }));

  function open() {
    Keyboard.dismiss();
    setButton(undefined);
    setIsOpen(items.some(Boolean));
  }

  return (
    <>
      <View ref={anchor} collapsable={false}>
        {children(open)}
      </View>
      {isOpen && <Menu items={items} button={button} onRoom={measure} close={() => setIsOpen(false)} />}
    </>
  );
}

type MenuProps = { items: MenuItems; button?: Box; onRoom: () => void; close: () => void };

const MARGIN = 8;

function Menu({ items, button, onRoom, close }: MenuProps) {
  const { top, bottom } = useSafeAreaInsets();
  const [room, setRoom] = useState<Box>();
  const [size, setSize] = useState<LayoutRectangle>();

  function takeRoom({ width, height }: LayoutRectangle) {
    setRoom({ x: MARGIN, y: top + MARGIN, width: width - 2 * MARGIN, height: height - top - bottom - 2 * MARGIN });
    onRoom();
  }

  async function choose(item: MenuItem) {
    if ('onPress' in item) {
      close();
      item.onPress();
    } else if (await item.attempt()) close();
  }

  const place = button && size && room ? placeBeside(button, size, room) : styles.unplaced;
  return (
    <Layer visible onClose={close} place="fill" dims={false}>
      <View style={styles.room} pointerEvents="box-none" onLayout={({ nativeEvent }) => takeRoom(nativeEvent.layout)}>
        <View
          accessibilityRole="menu"
          onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
          style={[styles.menu, { maxHeight: room?.height }, place]}
        >
          <ScrollView style={styles.list} keyboardShouldPersistTaps="handled">
            {items.map((item, index) => item && <Line key={index} item={item} onPress={() => void choose(item)} />)}
          </ScrollView>
        </View>
      </View>
    </Layer>
  );
}

function Line({ item: { text, fill, danger }, onPress }: { item: MenuItem; onPress: () => void }) {
  const color = fill ? textOn(fill) : danger ? colors.errorText : colors.black;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.line, { backgroundColor: fill }, pressed && styles.pressed]}
    >
      <Text style={[CommonStyles.regular, { color }]}>{text}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1 },
  menu: {
    position: 'absolute',
    minWidth: 160,
    maxWidth: 280,
    borderRadius: 10,
    backgroundColor: colors.white,
    boxShadow: '0px 3px 14px rgba(0, 0, 0, 0.3)',
  },
  unplaced: { opacity: 0 },
  list: { borderRadius: 10 },
  line: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 18, paddingVertical: 8 },
  pressed: { opacity: 0.6 },
});
