/*
 * Runs the first quarter of the account-sorted routes, starting at index 0.
 */
import { testScreens } from './screens';

testScreens(1, 4);
