import { Screen } from '#/ui/page/Screen';

/** An empty page under a name that the stack knows. Reports are signed on the drawing screen. */
export const ESignature = () => <Screen top>{null}</Screen>;
