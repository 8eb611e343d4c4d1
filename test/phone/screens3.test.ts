import { drawScreens } from './screens';

drawScreens(3, 4);
