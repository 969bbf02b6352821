// The development log. Callers name paths, states and keys here, never a token, a password or a stored text.
export function log(message: string) {
  if (__DEV__ && process.env.NODE_ENV !== 'test') console.log(message);
}
