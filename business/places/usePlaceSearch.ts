import { useEffect, useRef, useState } from 'react';

import { MapModule, type Place } from '@/app/host';

/**
 * Searches for places whose name or address contains the keyword. `results` is undefined until the results for the
 * latest keyword arrive.
 */
export function usePlaceSearch() {
  const [keyword, setKeyword] = useState('');
  const [results, setResults] = useState<Place[]>();
  const latestKeywordRef = useRef('');
  useEffect(() => {
    MapModule.registerSuggestionListener();
    return () => MapModule.unregisterSuggestionListener();
  }, []);

  function search(typedText: string) {
    const text = (latestKeywordRef.current = typedText.trim());
    setKeyword(text);
    setResults(undefined);
    if (!text) return;
    void MapModule.suggestionSearch({ keyword: text, city: '' }, (json) => {
      if (latestKeywordRef.current === text) setResults(json ? (JSON.parse(json) as Place[]) : []);
    });
  }
  return { keyword, results, search };
}
