import { act, fireEvent, screen } from '@testing-library/react-native';
import { store } from '#/core/store/store';
import { renderWithStore } from '#/testing/renderWithStore';
import { FilterForm } from './FilterForm';
import { dateRange, type FilterGroup } from './groups';
import { ServerFilterForm } from './ServerFilterForm';
import { filterFields, selectedIn, type ServerFilterGroup } from './serverGroups';

const press = (name: string) =>
  act(
    async () =>
      void fireEvent.press(screen.queryAllByRole('button', { name }).at(-1) ?? screen.getAllByText(name).at(-1)!),
  );

describe('a filter form', () => {
  const ranges = [
    { id: 1, text: 'Today' },
    { id: 5, text: 'Custom Range' },
  ];
  const groups: FilterGroup<'user' | 'time' | 'from' | 'to'>[] = [
    { key: 'user', label: 'Co-Worker', choices: [{ id: 8, text: 'Imran Pathan' }] },
    ...dateRange({ range: 'time', from: 'from', to: 'to' }, ranges, { ordered: true }),
  ];
  const inForce = { user: '8', time: '5', from: '', to: '05-03-2026', search: 'roof' };

  test('shows what is in force and hands back the whole record', async () => {
    const onDone = jest.fn();
    renderWithStore(<FilterForm groups={groups} filters={inForce} onDone={onDone} />);
    await press('Apply');
    expect(onDone).toHaveBeenLastCalledWith(inForce);
    await press('Date Range');
    await press('Today');
    expect(screen.queryByText('To Date')).toBeNull();
    await press('Apply');
    expect(onDone).toHaveBeenLastCalledWith({ ...inForce, time: '1' });
    await press('Clear');
    expect(onDone).toHaveBeenLastCalledWith({ user: '', time: '', from: '', to: '', search: 'roof' });
  });

  test('drops a choice that its list no longer holds', async () => {
    const onDone = jest.fn();
    renderWithStore(<FilterForm groups={groups} filters={{ ...inForce, user: '99' }} onDone={onDone} clearStays />);
    await press('Apply');
    expect(onDone).toHaveBeenLastCalledWith({ ...inForce, user: '' });
    await press('Clear');
    expect(onDone).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['error', 0],
    ['warning', 1],
  ])('shows a field’s %s and is then applied %i times', async (kind, times) => {
    const onDone = jest.fn();
    const max: FilterGroup<'max'> = {
      key: 'max',
      label: 'Max',
      kind: 'text',
      [kind]: (values: { max: string }) => (Number(values.max) < 5 ? 'Too small' : undefined),
    };
    renderWithStore(<FilterForm groups={[max]} filters={{ max: '9' }} onDone={onDone} />);
    await act(async () => void fireEvent.changeText(screen.getByLabelText('Max'), '3'));
    screen.getByText('Too small');
    await press('Apply');
    expect(onDone).toHaveBeenCalledTimes(times);
  });

  test('compares the last day of a range with the first when it is picked, and only then', async () => {
    const onDone = jest.fn();
    const form = (from: string) => (
      <FilterForm key={from} groups={groups} filters={{ ...inForce, from }} onDone={onDone} />
    );
    renderWithStore(form(''));
    await press('To Date');
    expect(store.getState().toast.message).toBe('Please select the From Date first!');
    screen.rerender(form('03-03-2026'));
    await press('To Date');
    await press('2 March 2026');
    expect(store.getState().toast.message).toBe('To Date cannot be earlier than From Date!');
    await press('Apply');
    expect(onDone.mock.lastCall[0].to).toBe('05-03-2026');
    screen.rerender(form('09-03-2026'));
    await press('Apply');
    expect(onDone.mock.lastCall[0]).toMatchObject({ from: '09-03-2026', to: '05-03-2026' });
  });
});

test('filters described by the server come back as chosen, in their order', async () => {
  const groups: ServerFilterGroup[] = [
    {
      key: 'project_status',
      label_title: 'Status',
      field_type: 1,
      option: [
        { id: 2, text: 'Survey', isSelected: true },
        { id: 3, text: 'Proposal' },
      ],
    },
    { key: 'Capacity', label_title: 'Size', label_hint: 'Capacity', field_type: 0 },
    { key: 'since', label_title: 'Since', field_type: 2, text: '2026-03-10' },
  ];
  const onApply = jest.fn();
  const onClear = jest.fn();
  renderWithStore(<ServerFilterForm groups={groups} yearsFirst onApply={onApply} onClear={onClear} />);
  await press('Proposal');
  await press('Size');
  await act(async () => void fireEvent.changeText(screen.getByLabelText('Capacity'), '5'));
  await press('Since');
  await press('Date');
  await press('12 March 2026');
  await press('Apply');
  expect(onApply.mock.lastCall[0]).toEqual([
    { id: 3, key: 'project_status' },
    { id: '5', key: 'Capacity' },
    { id: '2026-03-12', key: 'since' },
  ]);
  await press('Status');
  await press('Proposal');
  await press('Apply');
  expect(onApply.mock.lastCall[0]).toHaveLength(2);
  await act(async () => void fireEvent.press(screen.getAllByText('Clear').at(-1)!));
  expect(selectedIn(onClear.mock.lastCall[0])).toEqual([]);
});

test('the server’s filters are not applied before they are there', async () => {
  const onApply = jest.fn();
  const form = (groups: ServerFilterGroup[]) => (
    <ServerFilterForm groups={groups} onApply={onApply} onClear={jest.fn()} />
  );
  renderWithStore(form([]));
  await press('Apply');
  expect(onApply).not.toHaveBeenCalled();
  screen.rerender(form([{ key: 'Capacity', label_title: 'Size', field_type: 0, option: '', text: '0' }]));
  await press('Apply');
  expect(filterFields(onApply.mock.lastCall[0])).toEqual({ capacity: '0' });
});
