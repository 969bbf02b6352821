// The browser's Back acts as the phone's: it closes what is on top and never leaves the app. To hear of a press,
// the page keeps one entry of its own ahead in the browser's history.

const handlers: (() => boolean)[] = [];

export function stayAhead() {
  window.history.pushState({ ahead: true }, '');
}

if (!window.history.state?.ahead) stayAhead();
window.addEventListener('popstate', () => {
  stayAhead();
  pressBack();
});

export function onBackPress(handler: () => boolean) {
  handlers.push(handler);
  return () => void handlers.splice(handlers.indexOf(handler), 1);
}

export const pressBack = () => handlers.toReversed().some(handler => handler());
