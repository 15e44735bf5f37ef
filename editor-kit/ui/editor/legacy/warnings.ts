/**
 * Warns on the console that an option is deprecated; `more` is appended directly, so it must bring
 * its own leading space.
 */
export function warnOfOption(option: string, replacement: string, more = ''): void {
  console.warn(`Warning: The \`${option}\` configuration option is deprecated. Use ${replacement} instead.${more}`)
}
