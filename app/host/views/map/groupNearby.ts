type Spot = { x: number; y: number };

/** Groups spots that are closer together than `distance`, and returns the indexes of each group. */
export function groupNearby(spots: Spot[], distance: number): number[][] {
  const groups: { position: Spot; memberIndexes: number[] }[] = [];
  // Only groups in the neighbouring squares can be close enough. Checking only these keeps the map fast with thousands
  // of vehicles.
  const groupsBySquare = new Map<string, typeof groups>();
  const toSquareIndex = (value: number) => Math.floor(value / distance);

  spots.forEach((spot, index) => {
    const [column, row] = [toSquareIndex(spot.x), toSquareIndex(spot.y)];
    for (let x = column - 1; x <= column + 1; x++) {
      for (let y = row - 1; y <= row + 1; y++) {
        const nearbyGroup = groupsBySquare
          .get(`${x} ${y}`)
          ?.find(({ position }) => Math.hypot(position.x - spot.x, position.y - spot.y) < distance);
        if (nearbyGroup) return void nearbyGroup.memberIndexes.push(index);
      }
    }
    const group = { position: spot, memberIndexes: [index] };
    groups.push(group);
    const key = `${column} ${row}`;
    groupsBySquare.set(key, [...(groupsBySquare.get(key) ?? []), group]);
  });
  return groups.map(({ memberIndexes }) => memberIndexes);
}
