import { drawScreens } from './screens';

drawScreens(1, 4);
