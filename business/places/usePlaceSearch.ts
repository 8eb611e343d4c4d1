import { useEffect, useRef, useState } from 'react';

import { MapModule, type Place } from '@/app/host';

/**
 * Searches for places whose name or address contains the keyword. `results` is undefined until the results for the
 * latest keyword arrive.
 */
export function usePlaceSearch() {
  const [keyword, setKeyword] = useState('');
  const [results, setFound] = useState<Place[]>();
  const newest = useRef('');
  useEffect(() => {
    MapModule.registerSuggestionListener();
    return () => MapModule.unregisterSuggestionListener();
  }, []);

  function search(typed: string) {
    const text = (newest.current = typed.trim());
    setKeyword(text);
    setFound(undefined);
    if (!text) return;
    void MapModule.suggestionSearch({ keyword: text, city: '' }, (json) => {
      if (newest.current === text) setFound(json ? (JSON.parse(json) as Place[]) : []);
    });
  }
  return { keyword, results, search };
}
