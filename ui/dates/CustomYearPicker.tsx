import { MonthYearField, type MonthYearProps } from './MonthYearField';

export const CustomYearPicker = (props: MonthYearProps) => <MonthYearField yearOnly {...props} />;
