/** Tells what a picture is about from its ground: people by a small trained network, things by their colours. */
export { findForeground } from './findForeground'
export { type Network, readNetwork } from './people/readNetwork'
