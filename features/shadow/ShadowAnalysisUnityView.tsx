import { Screen } from '#/ui/page/Screen';

/** An empty page: the place of a view in three dimensions, to which nothing leads. */
export const ShadowAnalysisUnityView = () => <Screen scroll={false}>{null}</Screen>;
