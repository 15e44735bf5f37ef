/** The element that loads one of the editor's style sheets. */
export function stylesheetLink(fileName: string, baseURL: string): HTMLLinkElement {
  const link = document.createElement('link')
  link.rel = 'stylesheet'
  link.href = `${baseURL}stylesheets/${fileName}`
  return link
}
