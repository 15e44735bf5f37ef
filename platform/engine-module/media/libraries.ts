/** Both halves of the library for films as one file, for a worker that writes films of films. */
export * from './export/library'
export * from './medium/library'
