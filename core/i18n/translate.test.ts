import { changeLanguage, t, translated } from './translate';

test.each([
  ['submit', 'Submit'],
  ['selectState', 'Select State'],
  ['visitType', 'Select Visit Type'],
  ['assignTo', 'Assign to'],
  ['AssignTo', 'Assign To'],
  ['qty', 'Qty: '],
  ['₹/year', '₹/Year'],
  ['Please select at least one branch.', 'Please select at least one branch.'],
  ['constructor', 'constructor'],
])('%s reads "%s"', (key, text) => expect(translated(key)).toBe(text));

test('a language without the text falls back to English', () => {
  changeLanguage('hin');
  expect([t('TagLine'), t('submit')]).toEqual(['आपका सोलर काम एक ऐप में', 'Submit']);
  changeLanguage('nowhere');
  expect(t('submit')).toBe('Submit');
  changeLanguage('en');
});
