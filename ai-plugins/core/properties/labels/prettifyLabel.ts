/** A name for people from the id of a property or a value. */
export const prettifyLabel = (id: string): string =>
  id
    .replaceAll('_', ' ')
    .replace(/\b[23]d\b/gi, (dimensions) => dimensions.toUpperCase())
    .replace(/(?<![\p{L}\p{N}_])\p{L}/gu, (letter) => letter.toUpperCase())
