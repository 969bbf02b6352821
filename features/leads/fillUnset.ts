import type { Form } from '#/ui/form/useForm';

/** Takes defaults that come from the server while the form is open already: they fill only what is still empty. */
export function fillUnset<Values extends object>(form: Form<Values>, defaults: Partial<Values>) {
  const unset = Object.entries(defaults).filter(([name]) => form.values[name as keyof Values] === '');
  form.change(Object.fromEntries(unset) as Partial<Values>);
}
