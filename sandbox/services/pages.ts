import { pagesToRead } from '../data/information';
import type { Service } from '../engine/backend';

const html = (title: string, text: string) => ({
  status: 200,
  contentType: 'text/html; charset=utf-8',
  body: `<!doctype html><meta name="viewport" content="width=device-width"><title>${title}</title>
<body style="font:16px/1.5 system-ui;margin:24px;color:#222"><style>h1{font-size:22px}h2{font-size:17px}</style><h1>${title}</h1><p>${text}</p>`,
});

const texts: Record<string, [title: string, text: string]> = {
  ...pagesToRead,
  '/pages/payment': ['Payment received', 'Here the payment is completed. This is a trial, so no money has moved.'],
  '/pages/monitoring': [
    'Monitoring portal',
    "Here the inverter's maker shows what a plant without a data logger generates.",
  ],
  '/pages/solar-loan': ['Solar loan', 'Here the lender takes the request on.'],
  '/pages/transaction-charges/mobile': [
    'Transaction charges',
    'Card payments carry a convenience fee of 1.2 %, bank transfers none.',
  ],
};

const plainText = (text: string) => text.replace(/[&<>]/g, sign => `&#${sign.charCodeAt(0)};`);

/** The web pages that the app shows or opens, and the store look-up. */
export const pages: Service = url => {
  if (url.pathname === '/store/lookup') {
    return {
      status: 200,
      contentType: 'application/json',
      body: JSON.stringify({ resultCount: 1, results: [{ version: '0.1.0' }] }),
    };
  }
  if (/^\/maps\/(search|dir)\/$/.test(url.pathname)) {
    const asked = [...url.searchParams].filter(([name]) => name !== 'api').map(([name, text]) => `${name}: ${text}`);
    return html('Map', `Here the map opens.<br>${plainText(asked.join(', '))}`);
  }
  const known = texts[url.pathname];
  return known && html(...known);
};
