export { drawPicture } from './pens/drawPicture'
export { introPictures } from './pictures/introPictures'
export { type IntroOptions, playIntro } from './playIntro'
