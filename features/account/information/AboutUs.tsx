import { ServerPage } from './ServerPage';

export const AboutUs = () => <ServerPage address="about_us" />;
