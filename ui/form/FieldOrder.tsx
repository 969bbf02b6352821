import { createContext, type ReactNode, type RefObject, use, useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';

type Field = RefObject<TextInput | null>;
type Order = { fields: Set<Field>; submit: (last: Field) => void };

const OrderContext = createContext<Order | null>(null);

/**
 * Lets Return go from field to field, as they stand on the screen, and send from the last, or else close the keyboard
 * there.
 */
export function FieldOrder({ onSubmit, children }: { onSubmit?: () => void; children: ReactNode }) {
  const submit = useRef(onSubmit);
  useEffect(() => {
    submit.current = onSubmit;
  });
  const [order] = useState<Order>(() => ({
    fields: new Set(),
    submit: last => (submit.current ? submit.current() : last.current?.blur()),
  }));
  return <OrderContext value={order}>{children}</OrderContext>;
}

const placeOf = (field: Field) =>
  new Promise<{ field: Field; x: number; y: number }>(resolve =>
    field.current?.measureInWindow((x, y) => resolve({ field, x, y })),
  );

/** Adds a field to its screen's order and gives what Return does in it. */
export function useFieldOrder(field: Field, editable: boolean) {
  const order = use(OrderContext);

  useEffect(() => {
    if (!order || !editable) return;
    order.fields.add(field);
    return () => void order.fields.delete(field);
  }, [order, field, editable]);

  return async () => {
    if (!order) return;
    const places = await Promise.all([...order.fields].map(placeOf));
    places.sort((one, other) => one.y - other.y || one.x - other.x);
    const next = places[places.findIndex(place => place.field === field) + 1];
    if (next) next.field.current?.focus();
    else order.submit(field);
  };
}
