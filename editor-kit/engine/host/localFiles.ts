type FileSystem = typeof import('node:fs')
type OperatingSystem = typeof import('node:os')
type Paths = typeof import('node:path')
type Streams = typeof import('node:stream')

export interface LocalFiles {
  readonly fs: FileSystem
  readonly os: OperatingSystem
  readonly path: Paths
  readonly stream: Streams
  readonly processId: number
}

/**
 * The operating system's files, where the engine runs in Node instead of a web view. They are asked for at run time, since the
 * same code also runs in windows, which can't even import them.
 */
export const localFiles: LocalFiles | undefined = findLocalFiles()

function findLocalFiles(): LocalFiles | undefined {
  const host = globalThis.process as (typeof process & { readonly type?: string }) | undefined
  if (!host?.versions?.node || host.type === 'renderer' || !host.getBuiltinModule) return undefined
  const builtIn = <Module>(name: string) => host.getBuiltinModule(name) as Module
  return {
    fs: builtIn<FileSystem>('node:fs'),
    os: builtIn<OperatingSystem>('node:os'),
    path: builtIn<Paths>('node:path'),
    stream: builtIn<Streams>('node:stream'),
    processId: host.pid,
  }
}
