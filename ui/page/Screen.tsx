import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ErrorsInView } from '#/ui/form/ErrorsInView';
import { FieldOrder } from '#/ui/form/FieldOrder';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { AboveKeyboard } from './AboveKeyboard';
import { DarkStatusBar } from './DarkStatusBar';

type Props = {
  children: ReactNode;
  /** False for a screen whose content scrolls by itself, such as a list or a map. */
  scroll?: boolean;
  /** Stays below the content, above the keyboard: the screen's main action. */
  footer?: ReactNode;
  /** What Return does in the last field. */
  onSubmit?: () => void;
  /** For a screen without a header bar: keeps clear of the status bar. */
  top?: boolean;
};

const ABOVE_ERROR = 72; // points that stay in view above it, enough for a section's title

/** The ground of a screen: background, edges, keyboard. */
export function Screen({ children, scroll = true, footer, onSubmit, top = false }: Props) {
  const insets = useSafeAreaInsets();
  const scroller = useRef<ScrollView>(null);
  const content = (
    <ErrorsInView scrollTo={y => scroller.current?.scrollTo({ y: Math.max(0, y - ABOVE_ERROR) })}>
      {children}
    </ErrorsInView>
  );
  return (
    <FieldOrder onSubmit={onSubmit}>
      {top && <DarkStatusBar />}
      <Ground top={top ? insets.top : 0} spare={footer ? insets.bottom : 0}>
        {scroll ? (
          <ScrollView
            ref={scroller}
            style={styles.fill}
            contentContainerStyle={[CommonStyles.mainBody, !footer && { paddingBottom: insets.bottom + 16 }]}
            keyboardShouldPersistTaps="handled"
          >
            {content}
          </ScrollView>
        ) : (
          <View style={styles.fill}>{content}</View>
        )}
        {footer && <View style={[styles.footer, { paddingBottom: insets.bottom + 12 }]}>{footer}</View>}
      </Ground>
    </FieldOrder>
  );
}

/** Makes room for the keyboard. What lies above the screen, a header as a rule, has to be known for that. */
function Ground({ top, spare, children }: { top: number; spare: number; children: ReactNode }) {
  const place = useRef<View>(null);
  const [offset, setOffset] = useState(0);
  const measure = () => place.current?.measure((_x, _y, _width, _height, _pageX, pageY) => setOffset(pageY));
  return (
    <View ref={place} onLayout={measure} style={[styles.page, { paddingTop: top }]}>
      <AboveKeyboard offset={offset} spare={spare} style={styles.fill}>
        {children}
      </AboveKeyboard>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.windowBackground },
  fill: { flex: 1 },
  footer: {
    paddingHorizontal: 16,
    paddingTop: 12,
    gap: 8,
    backgroundColor: colors.white,
    borderTopWidth: 1,
    borderTopColor: colors.inActiveBackground,
  },
});
