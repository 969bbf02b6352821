import { dayAndClockTime } from '../../data/days';
import { allDistricts, states } from '../../data/places';
import type { SalesEnquiry } from '../../data/trade/salesEnquiries';
import { clients, officeUsers, productCategories, products } from '../../data/trade/wholesale';
import { byId } from '../../engine/table';

export const textIn = (list: { id: number; text: string }[], id: unknown) => byId(list, id)?.text ?? null;
export const stateName = (id: unknown) => byId(states, id)?.name ?? null;
export const cityName = (id: unknown) => byId(allDistricts, id)?.name ?? null;
export const buyerName = (enquiry: SalesEnquiry) => byId(clients, enquiry.clientId)?.name ?? null;
export const invoiceNumber = ({ id, invoice }: SalesEnquiry) => (invoice ? `PI/${id}` : null);

export function productOf(id: unknown) {
  const product = byId(products, id)!;
  return { ...product, category: textIn(productCategories, product.categoryId) };
}

/** What every reply about an enquiry says of its buyer. */
export const partyOf = (enquiry: SalesEnquiry) => ({
  id: enquiry.id,
  contact_person: buyerName(enquiry),
  contact_person_id: enquiry.clientId,
  installer_name: buyerName(enquiry),
  mobile: enquiry.mobile,
  email: enquiry.email,
  gst: enquiry.gst,
  state: enquiry.stateId,
  state_name: stateName(enquiry.stateId),
  city: enquiry.cityId,
  city_name: cityName(enquiry.cityId),
  pincode: enquiry.pincode,
  address: enquiry.address,
  remarks: enquiry.remarks,
  created_by_name: textIn(officeUsers, enquiry.createdBy),
  modified: dayAndClockTime(enquiry.modified),
});
