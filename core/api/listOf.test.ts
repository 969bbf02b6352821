import { listOf, type ServerList } from './listOf';

test.each<[unknown, unknown[]]>([
  [null, []],
  [undefined, []],
  ['', []],
  ['none', []],
  [{}, []],
  [
    [{ id: 1 }, null, 0, ''],
    [{ id: 1 }, 0, ''],
  ],
])('%j has the rows %j', (list, rows) => expect(listOf(list as ServerList<unknown>)).toEqual(rows));
