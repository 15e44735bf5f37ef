/**
 * Clears old temporary files from two folders in the browser's private file system, and does
 * nothing where that system or a folder is absent.
 */
const week = 7 * 24 * 60 * 60 * 1000

/** Removes the files that are named after a time more than a week ago. Uploads have other names: designs point at them. */
export async function cleanupOpfsUploads(): Promise<void> {
  try {
    const root = await globalThis.navigator?.storage?.getDirectory?.()
    const trelvo = root && (await folderIn(root, 'trelvo'))
    if (!trelvo) return
    const oldest = Date.now() - week
    for (const name of ['uploads', 'buffer']) {
      const folder = await folderIn(trelvo, name)
      if (folder) await removeFilesBefore(folder, oldest)
    }
  } catch (error) {
    // Only a security error gets the explanatory message; others pass on unchanged.
    if ((error as Error).name !== 'SecurityError') throw error
    throw new Error(
      `OPFS cleanup skipped due to security error: ${(error as Error).message}. This may happen in a private browsing mode where OPFS is not accessible.`,
    )
  }
}

async function folderIn(parent: FileSystemDirectoryHandle, name: string) {
  try {
    return await parent.getDirectoryHandle(name)
  } catch (error) {
    // A missing folder, or a file of that name, means there is nothing to clean.
    if (['NotFoundError', 'TypeMismatchError'].includes((error as Error).name)) return undefined
    throw error
  }
}

async function removeFilesBefore(folder: FileSystemDirectoryHandle, oldest: number): Promise<void> {
  // Names are gathered first, so that nothing is removed while the folder is being iterated.
  const old: string[] = []
  for await (const [name, { kind }] of folder.entries()) {
    // Matches digits alone: 5.bin yields 5, a-5.bin yields nothing and stays.
    const time = /^(\d+)\.bin$/.exec(name)?.[1]
    if (kind === 'file' && time && Number(time) < oldest) old.push(name)
  }
  for (const name of old) await folder.removeEntry(name)
}
