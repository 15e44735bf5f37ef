/** The outside web font service that previews of typefaces come from. */
export const fontService = {
  styleSheets: 'https://fonts.brisel.test/css2',
  /** Font files are taken from here only, whatever a style sheet names. */
  fileHost: 'font-files.brisel.test',
}
