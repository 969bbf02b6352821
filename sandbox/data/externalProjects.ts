import { siteAt } from './places';

const owners = ['Suryoday Dairy', 'Neelkanth Ceramics', 'Gram Panchayat Hall', 'Mistry Saw Mill', 'Lakeview Hostel'];
const towns = ['Sundarvel', 'Ratankosh', 'Kesarkhed', 'Meghpada'];

/** Plants of other companies on which this one only works. */
export const externalProjects = Array.from({ length: 13 }, (_, index) => {
  const { address, city, state } = siteAt(towns[index % towns.length]!, 70 + index);
  return {
    id: 601 + index,
    name: index === 6 ? null : `${owners[index % owners.length]}, roof ${Math.floor(index / owners.length) + 1}`,
    address: address.split(`, ${city}`)[0],
    city,
    state,
    status: ['Assigned', 'Completed', 'Assigned', ''][index % 4],
  };
});
