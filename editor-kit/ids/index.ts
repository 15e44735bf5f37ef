/** Names for what is new, and for content by itself; also on pages without encryption, where browsers offer neither. */

export { hashOf } from './hashOf'
export { newId } from './newId'
