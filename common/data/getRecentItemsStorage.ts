import { AsyncStorage } from '@/app/storage';

import { isSame } from './isSame';

type StoredItems = { [owner: string]: StoredItems } | unknown[] | null | undefined;

type Options<Item> = {
  /** The owner of these items, if several owners share the storage entry: the user's ID, then the company's ID. */
  owner?: readonly string[];
  limit?: number;
  /** Whether two items are equal. Equal items are stored only once. */
  areEqual?: (a: Item, b: Item) => boolean;
};

const entryOf = (storedItems: StoredItems, owner: string) =>
  storedItems && !Array.isArray(storedItems) && Object.hasOwn(storedItems, owner) ? storedItems[owner] : undefined;

function replaceList(
  storedItems: StoredItems,
  [owner, ...innerOwners]: readonly string[],
  list: unknown[],
): StoredItems {
  if (owner === undefined) return list;
  const entries = storedItems && !Array.isArray(storedItems) ? storedItems : {};
  return { ...entries, [owner]: replaceList(entryOf(storedItems, owner), innerOwners, list) };
}

/** The most recent items stored under a key, newest first, such as the search history below a search field. */
export function getRecentItemsStorage<Item>(
  key: string,
  { owner = [], limit = Infinity, areEqual = isSame }: Options<Item> = {},
) {
  const loadAll = () => AsyncStorage.getItem<StoredItems>(key);
  const itemsIn = (storedItems: StoredItems) => {
    const list = owner.reduce(entryOf, storedItems);
    return (Array.isArray(list) ? list : []) as Item[];
  };
  return {
    list: async () => itemsIn(await loadAll()),
    /** Adds an item to the top of the list and returns the new list. */
    async add(item: Item) {
      const storedItems = await loadAll();
      const list = [item, ...itemsIn(storedItems).filter((other) => !areEqual(other, item))].slice(0, limit);
      await AsyncStorage.setItem(key, replaceList(storedItems, owner, list));
      return list;
    },
    async remove(item: Item) {
      const storedItems = await loadAll();
      await AsyncStorage.setItem(
        key,
        replaceList(
          storedItems,
          owner,
          itemsIn(storedItems).filter((other) => !areEqual(other, item)),
        ),
      );
    },
    clear: async () => AsyncStorage.setItem(key, replaceList(await loadAll(), owner, [])),
  };
}
