import { useLayoutEffect, useRef } from 'react';
import { Text, type TextProps, useWindowDimensions } from 'react-native';

const widthOf = (element: Element) => element.getBoundingClientRect().width;

/** A browser doesn't fit letters by itself: the line is measured, and scaled down by what it lacks. */
export function FittedText({ children, style, ...props }: TextProps) {
  const line = useRef<HTMLSpanElement>(null);
  const { width } = useWindowDimensions();

  function fit() {
    const words = line.current;
    if (!words?.parentElement) return;
    words.style.fontSize = '';
    const [room, needed] = [widthOf(words.parentElement), widthOf(words)];
    if (needed > room) words.style.fontSize = `${Math.floor((100 * (room - 1)) / needed)}%`;
  }
  useLayoutEffect(fit, [children, width]);

  return (
    <Text {...props} style={[style, { maxWidth: '100%' }]} numberOfLines={1} onLayout={fit}>
      <span ref={line}>{children}</span>
    </Text>
  );
}
