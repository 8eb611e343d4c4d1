/*
 * Runs the third quarter; all parts must pass the same count.
 */
import { testScreens } from './screens';

testScreens(3, 4);
