/** Ids of the kit's features from a line of their names. */
export const featureIds = (names: string): string[] =>
  names
    .trim()
    .split(/\s+/)
    .map((name) => `zv.zelvan.${name}`)
