import { AsyncStorage } from '@/app/storage';

import { isSame } from './isSame';

type Stored = { [owner: string]: Stored } | unknown[] | null | undefined;

type Options<Choice> = {
  /** The owner of these choices, if several owners share the storage entry: the user's ID, then the company's ID. */
  owner?: readonly string[];
  limit?: number;
  /** Whether two choices are equal. Equal choices are stored only once. */
  areEqual?: (a: Choice, b: Choice) => boolean;
};

const fieldOf = (stored: Stored, owner: string) =>
  stored && !Array.isArray(stored) && Object.hasOwn(stored, owner) ? stored[owner] : undefined;

function put(stored: Stored, [owner, ...deeper]: readonly string[], list: unknown[]): Stored {
  if (owner === undefined) return list;
  const others = stored && !Array.isArray(stored) ? stored : {};
  return { ...others, [owner]: put(fieldOf(stored, owner), deeper, list) };
}

/** The most recent choices stored under a key, newest first, such as the search history below a search field. */
export function recentItems<Choice>(
  key: string,
  { owner = [], limit = Infinity, areEqual = isSame }: Options<Choice> = {},
) {
  const readAll = () => AsyncStorage.getItem<Stored>(key);
  const listIn = (stored: Stored) => {
    const list = owner.reduce(fieldOf, stored);
    return (Array.isArray(list) ? list : []) as Choice[];
  };
  return {
    list: async () => listIn(await readAll()),
    /** Adds a choice to the top of the list and returns the new list. */
    async add(choice: Choice) {
      const stored = await readAll();
      const list = [choice, ...listIn(stored).filter((other) => !areEqual(other, choice))].slice(0, limit);
      await AsyncStorage.setItem(key, put(stored, owner, list));
      return list;
    },
    async remove(choice: Choice) {
      const stored = await readAll();
      await AsyncStorage.setItem(
        key,
        put(
          stored,
          owner,
          listIn(stored).filter((other) => !areEqual(other, choice)),
        ),
      );
    },
    clear: async () => AsyncStorage.setItem(key, put(await readAll(), owner, [])),
  };
}
