/**
 * What an archive of a design holds, whoever wrote it, a studio, a page or a script: the text of its scene, and the files that this
 * names, each under the name of its content. Engines before had other names for both, and such archives still open.
 */
export const sceneFile = 'scene.scene'
const formerSceneFile = 'scene.ozm'

/** How scenes name a file of their own design, wherever the design goes. */
export const workspaceFile = (name: string): string => `workspace://assets/${name}`

/** By their paths, "/" between the segments. */
export type ArchiveFiles = ReadonlyMap<string, Uint8Array>

export const sceneIn = (files: ArchiveFiles): Uint8Array | undefined =>
  files.get(sceneFile) ?? files.get(formerSceneFile)

/** Where an archive has the file of an address in its scene. */
export const placeInArchive = (address: string): string => withoutSettings(address).replace(/^workspace:\/\//, '')

/**
 * What a variable font is set to stands behind its address, as in `…#wght=600`, and is no part of the file. Drawings in `data:`
 * addresses have number signs of their own.
 */
export const withoutSettings = (address: string): string => address.replace(/#[a-z]{4}=[^#]*$/i, '')

/** The same settings at the file's new address, where it has one. */
export const movedTo = (address: string, file = withoutSettings(address)): string =>
  file + address.slice(withoutSettings(address).length)
