/*
 * Runs the second quarter, which starts exactly where part 1 ends.
 */
import { testScreens } from './screens';

testScreens(2, 4);
