import { StyleSheet } from 'react-native';
import { Card } from '#/ui/page/Card';
import { NoDataComponent } from '#/ui/page/states';
import { type Coworker, CoworkerTickList, type TickListProps } from './CoworkerTickList';

/** The co-workers to tick, where they are all that a page shows. */
export const CoworkerCard = <Row extends Coworker>(list: TickListProps<Row>) =>
  list.coworkers.length ? (
    <Card style={styles.card}>
      <CoworkerTickList {...list} />
    </Card>
  ) : (
    <NoDataComponent />
  );

const styles = StyleSheet.create({ card: { paddingVertical: 4 } });
