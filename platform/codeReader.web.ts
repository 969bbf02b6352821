import { Asset } from 'expo-asset';

let prepared = false;

// Left to itself the reader would fetch its program from a public server.
export async function prepareCodeReader() {
  if (prepared) return;
  const { prepareZXingModule } = await import('barcode-detector');
  const { uri } = Asset.fromModule(require('zxing-wasm/reader/zxing_reader.wasm'));
  prepareZXingModule({ overrides: { locateFile: () => uri } });
  prepared = true;
}
