import type { Service } from './engine/backend';

const html = (title: string, text: string) => ({
  status: 200,
  contentType: 'text/html; charset=utf-8',
  body: `<!doctype html><meta name="viewport" content="width=device-width"><title>${title}</title>
<body style="font:16px/1.5 system-ui;margin:24px;color:#222"><h1 style="font-size:22px">${title}</h1><p>${text}</p>`,
});

const texts: Record<string, [title: string, text: string]> = {
  '/pages/terms': ['Terms & Conditions', 'These are the sample terms of the local back end.'],
  '/pages/transaction-charges/mobile': ['Transaction charges', 'Card payments carry a convenience fee of 1.2 %, bank transfers none.'],
};

/** The web pages that the app shows inside itself, and the store look-up. */
export const pages: Service = url => {
  if (url.pathname === '/store/lookup') {
    return { status: 200, contentType: 'application/json', body: JSON.stringify({ resultCount: 1, results: [{ version: '0.1.0' }] }) };
  }
  const known = texts[url.pathname];
  return known && html(...known);
};
