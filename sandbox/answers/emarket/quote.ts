import { people } from '../../data/people';
import { states } from '../../data/places';
import { shopGuests, shopOrders } from '../../data/trade/shopOrders';
import type { Account } from '../../engine/accounts';
import { type Answers, numbered, ok, refused, withText } from '../../engine/answers';
import { byId, nextId } from '../../engine/table';
import { OTP } from '../account/accountAnswers';
import { buyerOf, linesIn } from './cart';

const notEmpty = (validation_message: string) => ({ validation_type: 'not_empty', validation_message });

const field = (
  input_name: string,
  display_name: string,
  input_type: string,
  validation: object[],
  more: object = {},
) => ({
  input_name,
  display_name,
  input_type,
  is_required: validation.length ? 1 : 0,
  input_value: '',
  validation,
  ...more,
});

/** A guest gives a name; someone who is known picks a contact person. */
function whoAsks(account: Account | undefined) {
  if (!account) return field('name', 'Your Name', 'text', [notEmpty('Please enter your name')]);
  const { cus_id: id, name: text, email, mobile } = account.record;
  return field('contact_person', 'Contact Person', 'dropdown', [notEmpty('Please select a contact person')], {
    input_value_id: '',
    input_value_array: [{ id, text, email, mobile }],
  });
}

const tenDigits = {
  validation_type: 'length',
  min_length: 10,
  max_length: 10,
  validation_message: 'The mobile number must have 10 digits',
};
const chosen = { validation_type: 'delivery_option', validation_message: 'Please select when you need it' };

const formFor = (account: Account | undefined) => [
  {
    header_name: 'Contact Details',
    input_fields: [
      whoAsks(account),
      field('mobile', 'Mobile Number', 'number', [notEmpty('Please enter your mobile number'), tenDigits]),
      field('email', 'Email Address', 'text', []),
    ],
  },
  {
    header_name: 'Delivery Details',
    input_fields: [
      field('state', 'State', 'dropdown', [notEmpty('Please select a state')], {
        input_value_id: '',
        input_value_array: withText(states),
      }),
      field('city', 'City', 'dropdown', [notEmpty('Please select a city')], {
        input_value_id: '',
        input_value_array: [],
      }),
      field('time', 'When do you need it?', 'select_tag', [chosen], {
        input_value_array: numbered('Immediately', 'Within 15 days', 'Later'),
      }),
      field('remarks', 'Remarks', 'textarea', [], { input_value: null, validation: null }),
    ],
  },
];

export const quoteAnswers: Answers = {
  marketPlaceEnquiryForm: ({ account }) => ok({ result: formFor(account) }),

  marketPlaceCityByStatId: ({ fields }) => ok({ result: withText(byId(states, fields.state_id)?.districts ?? []) }),

  submitMarketPlaceEnquiryForm: ask => {
    const { db, account } = ask;
    const { cart_items, ...entered } = ask.fields;
    const lines = linesIn(cart_items);
    if (!lines.length) return refused('Please choose a product first.');
    const orders = shopOrders.of(db);
    orders.push({ id: nextId(orders, 'id'), buyerId: buyerOf(ask), statusId: 1, lines, created: new Date(), entered });
    if (account) return ok({ msg: 'Your enquiry is saved.' });
    const isKnown = [...people.of(db), ...shopGuests.of(db)].some(({ mobile }) => mobile === entered.mobile);
    return ok({ msg: 'We have sent you a code.', result: { isNewUser: !isKnown } });
  },

  marketPlaceOtpVerificationDuringEnquiry: ({ fields: { mobile = '', otp }, db }) => {
    const hasAsked = shopOrders.of(db).some(({ buyerId, entered }) => !buyerId && entered.mobile === mobile);
    if (!hasAsked || otp !== OTP) return refused('This OTP is not right.');
    shopGuests.of(db).push({ mobile });
    return ok({ msg: 'Your number is verified. We will send you the quote shortly.' });
  },

  marketPlaceResendOtp: () => ok({ msg: 'We have sent you a new code.' }),

  marketPlaceUpdateNameEmail: ({ fields: { name, email }, db }) => {
    const guest = shopGuests.of(db).at(-1);
    if (!guest) return refused('Please verify your mobile number first.');
    Object.assign(guest, { name, email });
    return ok({ msg: 'Your details are saved.' });
  },
};
