import { drawScreens } from './screens';

drawScreens(4, 4);
