const word = (words: string) => new RegExp(`(?<!\\p{L})(?:${words})(?:e[nrs]?)?(?!\\p{L})`, 'iu')

/** The colours in which a shirt can be had, by the words that ask for them. */
const shirtColors: readonly (readonly [color: string, words: RegExp])[] = [
  ['black', word('black|dark|schwarz|dunkel')],
  ['gray', word('gr[ae]y|grau')],
  ['white', word('white|weiß')],
  ['red', word('red|crimson|rot')],
  ['orange', word('orange|terracotta|rust')],
  ['yellow', word('yellow|gelb|gold|golden')],
  ['green', word('green|olive|grün')],
  ['cyan', word('cyan|turquoise|teal|türkis')],
  ['blue', word('blue|navy|blau')],
  ['purple', word('purple|violet|lila|violett')],
]

/** "White print on a navy shirt" */
const print = /\p{L}+ (?:print|type|text|letters|lettering|(?:auf)?druck|schrift)(?!\p{L})/giu

export const shirtColorIn = (message: string): string | undefined => {
  const said = message.replace(print, ' ')
  return shirtColors.find(([, words]) => words.test(said))?.[0]
}
