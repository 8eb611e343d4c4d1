import { drawScreens } from './screens';

drawScreens(2, 4);
