export { Media } from './Media'
export { Playback } from './playback/Playback'
export { SoundOutput } from './sound/SoundOutput'
export { Videos } from './video/Videos'
