/** Synchronous access to a file of the origin-private file system, which only workers have. */
export interface SyncAccessHandle {
  read(buffer: Uint8Array, options: { readonly at: number }): number
  write(buffer: Uint8Array, options: { readonly at: number }): number
  truncate(size: number): void
  flush(): void
  close(): void
}

export type WorkerFileHandle = FileSystemFileHandle & {
  createSyncAccessHandle(options?: { readonly mode: 'readwrite' | 'read-only' }): Promise<SyncAccessHandle>
}
