/**
 * Models behind the AI gateway as providers of the editor's AI plugins. Each kind is a module of its own (`text`, `image`, `video`,
 * `audio`), so that a host loads only those that it offers.
 */
export * from './client'
export * from './provider'
