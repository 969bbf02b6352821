import { numbered } from '../../engine/answers';
import { allDistricts } from '../places';
import { equipmentOf } from '../stages/equipment';

// What the sales back office sells to other installers, and from where. Its cities are the districts of the map.

const cityCalled = (name: string) => allDistricts.find(district => district.name === name)!;

/** The seller's own city: buyers of its state pay SGST and CGST. */
export const sellersCity = cityCalled('Sundarvel');

/** The two digits with which a state's GSTINs begin. */
export const gstStateCodes: Record<string, string | undefined> = { Gujarat: '24', Maharashtra: '27', Rajasthan: '08' };

export const clients = (
  [
    ['Tapti Solar Works', 'Sundarvel', '24AABCT1332L1ZD', 'Plot 14, Udyog Vistar'],
    ['Konkan Sun Systems', 'Maharashtra Central', '27AAFCK5821M1Z8', '3rd Floor, Sagar Chambers, Station Road'],
    ['Aravalli Renewables and Electrical Contractors', 'Rajasthan Rural', '08AAKFA7710Q2ZK', 'Shop 2, Mandi Road'],
    ['Bhavani Electricals', 'Ratankosh', null, 'Near the water tower'],
  ] as const
).map(([name, cityName, gst, address], index) => {
  const city = cityCalled(cityName);
  return {
    id: 51 + index,
    name,
    mobile: `900000040${index + 1}`,
    email: gst && `purchase@${name.split(' ')[0]!.toLowerCase()}.example`,
    gst,
    address,
    stateId: city.state.id,
    cityId: city.id,
    pincode: city.pincode,
  };
});

export const PER_WP = 1;
export const productCategories = numbered('Solar Module', 'Inverter', 'Earthing');

export const warehouses = [
  { id: 61, name: 'Sundarvel Depot', city: sellersCity },
  { id: 62, name: 'Western Freight Yard', city: cityCalled('Maharashtra Central') },
];

/** Each with the least price of one unit in every warehouse that has it. */
export const products = (
  [
    ['MOD-550', PER_WP, [13_200, 13_000]],
    ['MOD-585', PER_WP, [14_950]],
    ['INV-5K', 2, [41_000, 40_250.5]],
    ['INV-20K', 2, [94_000]],
    ['EAR-KIT', 3, []],
  ] as const
).map(([code, categoryId, prices], index) => {
  const { name, rating, rate, tax, hsn } = equipmentOf(code)!;
  return { id: 301 + index, categoryId, name, rating: rating || null, rate, tax, hsn, prices: [...prices] as number[] };
});

export const tiers = numbered('Tier 1', 'Tier 2', 'Tier 3');
export const deliveryDurations = numbered('After 7 days', 'After 15 days', 'After 30 days');
export const lineStatuses = numbered('Hot', 'Warm', 'Cold');
export const banks = numbered('Sundarvel Mercantile Bank, Juna Bazaar', 'Ratankosh Co-operative Bank');
export const paymentModes = numbered('100% Advance', '50% Advance, 50% on Delivery', '30 Days Credit');
export const carriers = numbered('Own Vehicle', 'Road Transport', 'Collected by Buyer');
export const officeUsers = numbered('Back Office', 'Meera Oza');
