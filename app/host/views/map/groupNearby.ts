type Spot = { x: number; y: number };

/** Groups spots that are closer together than `distance`, and returns the indexes of each group. */
export function groupNearby(spots: Spot[], distance: number): number[][] {
  const groups: { at: Spot; members: number[] }[] = [];
  // Only groups in the neighbouring squares can be close enough. Checking only these keeps the map fast with thousands
  // of vehicles.
  const squares = new Map<string, typeof groups>();
  const square = (value: number) => Math.floor(value / distance);

  spots.forEach((spot, index) => {
    const [column, row] = [square(spot.x), square(spot.y)];
    for (let x = column - 1; x <= column + 1; x++) {
      for (let y = row - 1; y <= row + 1; y++) {
        const near = squares.get(`${x} ${y}`)?.find(({ at }) => Math.hypot(at.x - spot.x, at.y - spot.y) < distance);
        if (near) return void near.members.push(index);
      }
    }
    const group = { at: spot, members: [index] };
    groups.push(group);
    const key = `${column} ${row}`;
    squares.set(key, [...(squares.get(key) ?? []), group]);
  });
  return groups.map(({ members }) => members);
}
