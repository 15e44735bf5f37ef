/**
 * Other ways to say an order, each in the words that the readers know. The first that fits counts. A, B and V stand for what the person
 * says there; the rest are patterns.
 */
const phrasings = [
  // It's nothing white that is wanted.
  [
    '((use|add|leave|give it|with) )?(a bit |some |much )*more (white|empty|free|blank)[ -]?space( (?<B>.+))?',
    'make the text smaller B',
  ],
  ['(bitte )?(etwas )?mehr (Weißraum|Freiraum|Luft|Leerraum)( (?<B>.+))?', 'mach den Text kleiner B'],
  ['(no|keine?n?) A (any ?more|mehr)', 'remove A'],
  // "Auf dem Rücken soll noch stehen: Team Nord"
  ['((?<B>auf .+?|oben|unten|vorne|hinten)|da|es)? ?soll (noch |auch )*(drauf)?stehen: A', 'say: A B'],
  ['((?<B>auf .+?|oben|unten|vorne|hinten)|da|es)? ?soll (noch |auch )*(drauf)?stehen,? A', 'say A B'],
  ['(schreibe? )?((unten|drunter|darunter|drauf|dazu|(am|ans) (Ende|Schluss)|noch|bitte) ?)+: A', 'say: A'],
  [
    '(?!.*(page|slide|seite|folie)).+ ((at|on) the (bottom|top|end)|below|underneath|unten|dazu|drunter|drauf): A',
    'add: A',
  ],
  ['(it |this )?(also )?(needs to|should|must|has to) (also |just )?(say|mention|read): A', 'say: A'],
  ['(it |this )?(also )?(needs to|should|must|has to) (also |just )?(say|mention|read) A', 'say A'],
  ['(can|could) A (be|say|read) B', 'A should be B'],
  // In German an order may end with its verb, and so may "take … out".
  ['(?<V>take|put|leave|nimm|lass) A (?<B>out|off|away|weg|raus)( it| the \\S+)?', 'remove A'],
  ['A (bitte )?(in|gegen|durch|mit) B( (um|aus)?(benennen|ändern|tauschen|ersetzen))', 'ändere A in B'],
  ['A (?<V>verdoppel|zeig|bring|tausch|(ver)?schieb)e?n', 'V A'],
  [
    '((i|we) want )?A ((is |are )(out|off)|((is|are|has|have) )?cancell?ed|(is |are )?(gone|sold out( for good)?)|can go|can.t (come|make it))',
    'remove A',
  ],
  [
    "A (fällt (leider )?(aus|weg)|kommt (leider )?(doch )?nicht( mehr)?|entfällt( leider)?|gibt( es|[’']?s)( doch| leider)? nicht( mehr)?)",
    'remove A',
  ],
  [
    'A (kannst du |können wir |bitte )*((weg|raus)(lassen|nehmen|machen)|(entfernen|löschen|streichen)|((kann|kommt|soll|muss) )?(weg|raus)|(ist|sind) (schon |leider )?(ausverkauft|aus|abgesagt))',
    'remove A',
  ],
  [
    "((we|i)([’']re| are)? (no longer|not|don[’']?t) (have|do|sell|serve|need|want)|there[’']s no more) A( any ?more)?",
    'remove A',
  ],
  ['(wir|ich) (haben?|machen?) (kein(en?)? )?A (nicht )?mehr', 'remove A'],
  ['A (without|ohne) B', 'remove B'],
  ["(dafür|stattdessen) (gibt es|gibt[’']s|kommt|haben wir) A", 'add A'],
  ['A (needs|braucht) (?!to )B', 'add B on A'],
  ['(re)?(name|call) it A', 'change the title to A'],
  // "Not hake but cod", "statt Saal 2 bitte Turnhalle"
  ["(it[’']?s )?(not|instead of) A(,? (but|please|say|write|put|it[’']?s)|,) B", 'B instead of A'],
  ['(nicht|statt) A(,? (sondern|bitte|lieber|jetzt|(ist|gibt) es)|,) B( (schreib|nehm)en)?', 'B statt A'],
  ["(you|i)( have|[’']ve)? (forgot|forgotten|left out|missed)( to (say|mention|add|write|put in))? A", 'add A'],
  ['(du hast )?A ((is|are) missing|vergessen|fehl(t|en)( noch)?)(?<B>[,:].+)?', 'add AB'],
  ['(es )?fehl(t|en)( noch)? A', 'add A'],
  // "Tables cost £10, add that", "Bei Regen im Saal, das muss noch drauf"
  ['A(,| -) (please |can you )*(add|write|mention|put) (that|it|this)( too| in| on| somewhere)*', 'add: A'],
  ['A, (bitte )?(schreib das|das (muss|soll))( bitte| noch| auch| dazu| drauf)*', 'add: A'],
].map(([said = '', order = '']) => ({
  said: patternOf(said),
  // "AB" is what A stands for, followed by what B does.
  order: order.replace(/(?<!\p{L})[ABV]+(?!\p{L})/gu, (names) => names.replace(/./g, '$<$&>')),
}))

/** A clause as the order that it stands for. */
export function inOrder(clause: string): string {
  const { said, order } = phrasings.find(({ said }) => said.test(clause)) ?? { said: '', order: '' }
  return said ? clause.replace(said, order).trim() : clause
}

function patternOf(said: string): RegExp {
  const pattern = said.replace(/\((?!\?)/g, '(?:').replace(/(?<![\p{L}<])[AB](?!\p{L})/gu, '(?<$&>.+?)')
  return new RegExp(`^${pattern}$`, 'iu')
}
