import type { Account } from './engine/accounts';
import { type Answers, ok, refused } from './engine/answers';

/** Everyone who can sign in; the start page of `npm start` names them. */
export const accounts: Account[] = [
  {
    role: 'customer',
    about: 'a customer with a rooftop plant',
    mobile: '9000000001',
    email: 'meera@home.example',
    password: 'solar123',
    record: { cus_id: 101, name: 'Meera Raghunathan', email: 'meera@home.example', mobile: '9000000001' },
  },
  {
    role: 'pro',
    about: 'a surveyor of an installer company',
    mobile: '9000000002',
    email: 'arjun@sunvale.example',
    password: 'solar123',
    record: { cus_id: 102, name: 'Arjun Deshmane', email: 'arjun@sunvale.example', mobile: '9000000002', installer_id: 7, is_installer_rewamp: true },
  },
  {
    role: 'partner',
    about: 'a partner who watches plants',
    mobile: '9000000003',
    email: 'farida@partner.example',
    password: 'solar123',
    record: { cus_id: 103, name: 'Farida Qamar', email: 'farida@partner.example', mobile: '9000000003', isPalViUser: true },
  },
  {
    role: 'admin',
    about: 'the sales back office',
    email: 'office',
    password: 'office123',
    record: { id: 1, username: 'office', displayName: 'Back Office', userType: 'admin' },
  },
];

export const OTP = '123456';

export const account: Answers = {
  token: ({ issueToken }) => ok({ token: issueToken(), flag: '1' }),
  basicSettings: () => ok({ result: { isShowMarketPlace: true } }),
  login: ({ fields }) => {
    const found = accounts.find(({ email, password }) => email === fields.email && password === fields.pass);
    return found ? ok({ ...found.record }) : refused('The e-mail address or the password is wrong.');
  },
};
