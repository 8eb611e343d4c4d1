/*
 * Runs the last quarter, whose slice ends at the route count.
 */
import { testScreens } from './screens';

testScreens(4, 4);
