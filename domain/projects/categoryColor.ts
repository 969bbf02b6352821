import { colors } from '#/ui/theme/colors';

const categoryColors = new Map<unknown, string>([
  ['Residential', colors.colorResidential],
  ['Industrial', colors.colorIndustrial],
  ['Commercial', colors.colorCommercial],
  ['Government', colors.colorGovernment],
  ['Agriculture', colors.colorAgriculture],
]);

/** The colour of a customer category, by its name. An unknown one has none. */
export const categoryColor = (name: string | null | undefined) => categoryColors.get(name);
