export { type IntroOptions, playIntro } from './playIntro'
