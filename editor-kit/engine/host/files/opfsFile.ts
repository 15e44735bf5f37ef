/** The folders and the name that an "opfs://" address gives below the root of the origin-private file system. */
function opfsPath(uri: string): { readonly folders: readonly string[]; readonly name: string } {
  const segments = uri
    .replace(/^opfs:\/\//, '')
    .split('/')
    .filter(Boolean)
  return { folders: segments.slice(0, -1), name: segments.at(-1) ?? '' }
}

/** The file behind an "opfs://" address; writers create what is missing on the way. */
export async function opfsFile(uri: string, { create }: { readonly create: boolean }): Promise<FileSystemFileHandle> {
  const { folders, name } = opfsPath(uri)
  let folder = await navigator.storage.getDirectory()
  for (const next of folders) folder = await folder.getDirectoryHandle(next, { create })
  return folder.getFileHandle(name, { create })
}
