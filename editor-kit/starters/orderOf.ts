const places: Readonly<Record<string, string>> = { '|': 'zv.zelvan.separator', '~': 'zv.zelvan.spacer' }

/** What stands in one of the kit's bars, as one line of names: `|` separates, `~` takes the room that is left. */
export const orderOf = (bar: string, names: string): string[] =>
  names
    .trim()
    .split(/\s+/)
    .map((name) => places[name] ?? `zv.zelvan.${name}.${bar}`)
