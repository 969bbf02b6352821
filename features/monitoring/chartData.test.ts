import { type GenerationRow, type Period, processChartData } from './chartData';

test('rows become points in their order, and a time without generation a sliver that the axis leaves out', () => {
  const texts = ['', ' 2.5 kWh', '-1', 'n/a', '0'];
  const rows = texts.map((Generation, index) => ({ Hour: index + 6, day: 3, Generation }));
  expect(processChartData(rows, 'D')).toEqual({
    points: [0.1, 2.5, -1, 0.1, 0.1].map((y, x) => ({ x, y, value: [0, 2.5, -1, 0, 0][x], label: String(x + 6) })),
    min: -1,
    max: 2.5,
  });
  expect(processChartData(rows.slice(3), 'D')).toMatchObject({ min: 0, max: 0 });
});

test.each<[string, GenerationRow[], Period, string[]]>([
  ['days fill a month', [{ day: 1, Month: 'May' }, { day: '02' }], 'M', ['1', '02']],
  ['days fill a week that was asked for', [{ day: 'Mon' }], 'W', ['Mon']],
  ['a month may lack its name', [{ Month: 'Jan' }, {}], 'Y', ['Jan', '']],
  ['days are no hours', [{ day: 1 }], 'D', []],
  ['hours are no days, though they name theirs', [{ Hour: 1, day: 1 }], 'M', []],
  ['an hour without a name drops the list', [{ Hour: 1 }, { Hour: null }], 'D', []],
  ['a day without a name drops the list', [{ day: 1 }, {}], 'M', []],
  ['rows without labels are nothing', [{ Generation: '4' }], 'W', []],
])('%s', (_, rows, period, labels) => {
  expect(processChartData(rows, period).points.map(({ label }) => label)).toEqual(labels);
});
