import { Text, type TextProps } from 'react-native';

/** One line whose letters shrink until all of it shows: for a figure or a label that may neither wrap nor be cut. */
export const FittedText = (props: TextProps) => <Text {...props} numberOfLines={1} adjustsFontSizeToFit />;
