// Static server for the exported web app, with a stand-in back end under /api.
import { createReadStream, existsSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname, join, normalize } from 'node:path';

const root = process.argv[2] ?? 'dist/web';
const port = Number(process.env.PORT ?? 4173);
const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8', '.js': 'text/javascript', '.css': 'text/css', '.json': 'application/json',
  '.png': 'image/png', '.ttf': 'font/ttf', '.wasm': 'application/wasm', '.svg': 'image/svg+xml',
};

createServer((req, res) => {
  const path = new URL(req.url ?? '/', 'http://x').pathname;
  if (process.env.COI === '1') {
    res.setHeader('Cross-Origin-Opener-Policy', 'same-origin');
    res.setHeader('Cross-Origin-Embedder-Policy', 'credentialless');
  }
  if (path === '/api/items') {
    res.setHeader('content-type', 'application/json');
    res.end(JSON.stringify([{ id: 1, name: 'First' }, { id: 2, name: 'Second' }]));
    return;
  }
  if (path.startsWith('/tiles/')) {
    res.setHeader('content-type', 'image/svg+xml');
    res.end(`<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256"><rect width="256" height="256" fill="#dfe8d8" stroke="#888"/><text x="20" y="130">${path}</text></svg>`);
    return;
  }
  const file = join(root, normalize(path));
  const found = existsSync(file) && statSync(file).isFile() ? file : join(root, 'index.html');
  res.setHeader('content-type', types[extname(found)] ?? 'application/octet-stream');
  createReadStream(found).pipe(res);
}).listen(port, '127.0.0.1', () => console.log(`ready on ${port}`));
