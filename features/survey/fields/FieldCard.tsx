import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '#/ui/page/Card';

/** A card of fields that has no title. */
export const FieldCard = ({ children }: { children: ReactNode }) => <Card style={styles.fields}>{children}</Card>;

const styles = StyleSheet.create({ fields: { gap: 8 } });
