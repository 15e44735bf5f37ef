/**
 * Gives TypeScript the types of what `areas.mjs` exports in plain JavaScript.
 */
export const projectRoot: string
export const areas: readonly string[]
export function areaFolder(specifier: string): string | undefined
export const areaAliases: { find: RegExp; replacement: string }[]
