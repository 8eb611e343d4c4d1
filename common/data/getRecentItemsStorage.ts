import { AsyncStorage } from '@/app/storage';

import { isSame } from './isSame';

type StoredItems = { [id: string]: StoredItems } | unknown[] | null | undefined;

type Options<Item> = {
  /** The ids of the owner, if several owners share the storage entry: the user's id, then the company's id. */
  ownerIds?: readonly string[];
  limit?: number;
  /** Whether two items are equal. Equal items are stored only once. */
  areEqual?: (a: Item, b: Item) => boolean;
};

const entryOf = (storedItems: StoredItems, id: string) =>
  storedItems && !Array.isArray(storedItems) && Object.hasOwn(storedItems, id) ? storedItems[id] : undefined;

function replaceList(storedItems: StoredItems, [id, ...innerIds]: readonly string[], list: unknown[]): StoredItems {
  if (id === undefined) return list;
  const entries = storedItems && !Array.isArray(storedItems) ? storedItems : {};
  return { ...entries, [id]: replaceList(entryOf(storedItems, id), innerIds, list) };
}

/** The most recent items stored under a key, newest first, such as the search history below a search field. */
export function getRecentItemsStorage<Item>(
  key: string,
  { ownerIds = [], limit = Infinity, areEqual = isSame }: Options<Item> = {},
) {
  const loadAll = () => AsyncStorage.getItem<StoredItems>(key);
  const itemsIn = (storedItems: StoredItems) => {
    const list = ownerIds.reduce(entryOf, storedItems);
    return (Array.isArray(list) ? list : []) as Item[];
  };
  return {
    list: async () => itemsIn(await loadAll()),
    /** Adds an item to the top of the list and returns the new list. */
    async add(item: Item) {
      const storedItems = await loadAll();
      const list = [item, ...itemsIn(storedItems).filter((other) => !areEqual(other, item))].slice(0, limit);
      await AsyncStorage.setItem(key, replaceList(storedItems, ownerIds, list));
      return list;
    },
    async remove(item: Item) {
      const storedItems = await loadAll();
      await AsyncStorage.setItem(
        key,
        replaceList(
          storedItems,
          ownerIds,
          itemsIn(storedItems).filter((other) => !areEqual(other, item)),
        ),
      );
    },
    clear: async () => AsyncStorage.setItem(key, replaceList(await loadAll(), ownerIds, [])),
  };
}
