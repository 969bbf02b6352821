import { ServerPage } from './ServerPage';

export const Faq = () => <ServerPage address="faq_url" />;
