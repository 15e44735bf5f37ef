/** Both halves of the library for films as one file, for a worker that reads the clips of the film it writes. */
export * from './export/library'
export * from './medium/library'
