export { MediaSeeker } from './MediaSeeker'
export { MediaStrip } from './MediaStrip'
export { MediaTrim } from './MediaTrim'
export { parseTimecode } from './time'
