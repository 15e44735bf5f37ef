/** The addresses under which the host's files reach the window. */
export const tabThumbnail = (designId: string, tabId: string, revision: number) =>
  `brisel://tab-thumbnail/${designId}/${tabId}?v=${revision}`

export const designFiles = (designId: string) => `brisel://asset/${designId}/`

export const designFile = (designId: string, name: string) => `${designFiles(designId)}assets/${name}`

export const fileOfWorkspace = (address: string): string => address.replace(/^workspace:\/\/assets\//, '')

/** Larger results lie apart, two folders deep. */
export const designExport = (designId: string, path: string) => `${designFiles(designId)}exports/${path}`
