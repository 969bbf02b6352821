import { memo } from 'react';
import { type Choice, choiceOf, textOf } from '#/ui/choices/choices';
import { type Tile, TileChoice } from '#/ui/choices/TileChoice';

/** The five kinds of customer. */
export const siteCategories: Tile[] = [
  { id: '3001', name: 'Residential', icon: 'home-outline' },
  { id: '3002', name: 'Industrial', icon: 'factory' },
  { id: '3003', name: 'Commercial', icon: 'storefront-outline' },
  { id: '3004', name: 'Government', icon: 'bank-outline' },
  { id: '3005', name: 'Agriculture', icon: 'sprout-outline' },
];

const iconOf = (choice: Choice) =>
  (siteCategories.find(({ name }) => name === textOf(choice)) ?? choiceOf(siteCategories, choice.id))?.icon;

type Props = {
  value: string | number | null | undefined;
  onChange: (id: string) => void;
  /** The server's categories, in place of the five. One that isn't among those has no icon. */
  choices?: readonly Choice[];
};

/** The customer's category, chosen from a row of tiles. */
export const CategoryTiles = memo(function CategoryTiles({ value, onChange, choices = siteCategories }: Props) {
  const tiles = choices.map(choice => ({ ...choice, icon: iconOf(choice) }));
  return <TileChoice label="Category" value={value} choices={tiles} onChange={onChange} />;
});
