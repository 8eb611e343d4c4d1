import { type Cost, costSamples } from './costSamples';
import { type Data } from './data';

const books = new WeakMap<Data, Cost[]>();
/** All costs that drivers have reported, the newest first. */
export function reportedCosts(data: Data) {
  const known = books.get(data) ?? costSamples();
  books.set(data, known);
  return known;
}
