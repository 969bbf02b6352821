import { isValidData, readFields } from './enquiryForm';

const notEmpty = { validation_type: 'not_empty', validation_message: 'empty' };
const length = { validation_type: 'length', min_length: 2, max_length: 3, validation_message: 'length' };
const option = { validation_type: 'delivery_option', validation_message: 'option' };

test.each([
  [' ', [notEmpty, length], 'empty'],
  ['1', [notEmpty, length], 'length'],
  ['12', [notEmpty, length], undefined],
  ['123', [length], undefined],
  ['1234', [length], 'length'],
  ['1234', [{ ...length, max_length: null }], undefined],
  ['', [option], 'option'],
  [' ', [option], undefined],
  ['', [{ validation_type: 'email', validation_message: 'unknown' }], undefined],
])('"%s" against %j gives %s', (value, rules, message) => expect(isValidData(value, rules)).toBe(message));

test('a field of options is checked and sent by the chosen one, whatever its name', () => {
  const fields = [
    { input_name: 'when', input_type: 'select_tag', validation: [option] },
    { input_name: 'time', input_type: 'text', input_value: 'noon', validation: [notEmpty] },
  ];
  expect(readFields(fields, '').errors).toEqual({ when: 'option' });
  expect(readFields(fields, 'Later')).toEqual({ values: { when: 'Later', time: 'noon' }, errors: {} });
});
