/**
 * Other ways to say an order, each in the words that the readers know. The first that fits counts. A, B and V stand for what the person
 * says there; the rest are patterns.
 */
const phrasings = [
  [
    '(more colou?r|mehr Farbe|(.+ )?farbiger|(.+ )?farbenfroher|kräftigere Farben|(bright|strong)er colou?rs)( please| bitte)?',
    'more colourful',
  ],
  ['(can it|it should) say (?<A>(19|20)\\d\\d)', 'the year is wrong: A'],
  // "Mariah with an h"
  ["A,? (with|mit) (an? |one |two |eine[mn] |zwei )?[a-zäöü]([’']?s)?", 'A'],
  // "It needs to say “Bring a mat”"
  ['(can it|(it |this )?(also )?(needs to|should|must|has to)) (also |just )?(say|mention|read):? A', 'say: A'],
  ['(can|let) A (?<V>be|say|go|come) B', 'A should V B'],
  [
    "(we|s?he|they|there)([’']?(s|ve)| have| has| do| sell| offer| serve)( got)? (an? )?(?!to |\\S+ the |.*typo)A too",
    'add: A',
  ],
  ['(wir|sie|er|es) (haben|hat|gibt|machen|bieten|verkaufen) (auch|noch)+ (?!.*fehler)(eine?n? )?A( an)?', 'add: A'],
  ["A (haben|machen?|bieten?|verkaufen?|gibt)( wir| ich| es|[’']?s)( auch| noch)+( an)?", 'add: A'],
  ["(there([’']s| is| are)|es gibt) (?!too |zu |.* (instead|statt) )A", 'add A'],
  ['(no|keine?n?) A (any ?more|mehr)', 'remove A'],
  ['A soll(en|te|ten)? B (?<V>heißen|lauten|sein)', 'A soll V B'],
  // "Add some flowers"
  ['add (some|a few|ein paar) (?!more |info|text|colou?r|space)A', 'another picture with A'],
  [
    '((add|put|draw) an?|(noch )?eine?n?) (?<A>[^\\d:,“"]+) (on it|somewhere|drauf(machen|malen|setzen)?)',
    'another picture with A',
  ],
  // In German an order may end with its verb.
  ['(?<V>take|put|leave|nimm|lass) A (?<B>out|off|away|in|weg|raus)( it| the \\S+)?', 'V B A'],
  [
    '((i|we) want )?A ((is |are )(out|off|ill|sick)|((is|are|has|have) )?cancell?ed|can.t (come|make it)|(is |are )?(gone|sold out( for good)?)|can go)',
    'remove A',
  ],
  [
    "A (fällt (leider )?(aus|weg)|entfällt( leider)?|gibt( es|[’']?s)( doch| leider| dieses \\S+)? nicht( mehr)?)",
    'remove A',
  ],
  ['((ent)?fällt|gibt es kein(en?)?) A( aus| weg| mehr)?', 'remove A'],
  [
    'A (kannst du |können wir |bitte )*((weg|raus)(lassen|nehmen|machen)|((kann|kommt|soll|muss) )?(weg|raus)|(ist|sind|hat|haben) (schon |heute |leider )?(aus(verkauft|gefallen)?|abgesagt|krank))',
    'remove A',
  ],
  [
    'A (bitte )?(um|aus)?(benennen|ändern|tauschen|in|gegen|durch|mit) B( (um|aus)?(benennen|ändern|tauschen|ersetzen))',
    'ändere A in B',
  ],
  ['A (um|aus)?(?<V>entfern|lösch|streich|verdoppel|änder|benenn|ersetz|zeig|bring|(ver)?(tausch|schieb))e?n', 'V A'],
  // "My wife’s number, too: 07700 900299"
  ['.*(too|also|second|another|auch|noch eine|zweite)(?!\\p{L}).*?(?<A>[+\\d][\\d ]{8,})', 'add: A'],
  ['(re)?(name|call) it A', 'the title should be A'],
  // "Not hake but cod", "statt Saal 2 bitte Turnhalle"
  ["(it[’']?s )?(not|instead of) A(,? (but|please|say|write|put|we have|it[’']?s)|,) B", 'B not A'],
  [
    '(nicht|statt) A(,? (sondern|bitte|lieber|jetzt|(ist|gibt) es|(haben|machen|nehmen) wir)|,) B( (schreib|nehm)en)?',
    'B not A',
  ],
  // "Auf dem Rücken soll noch Team Nord stehen"
  [
    '(es |da |(?<B>auf .+?|oben|unten|vorne|hinten) )?(soll(te)?|muss) (noch |auch )*(.*stehen[:,]? A|(?<V>.+) stehen)',
    'say: AV B',
  ],
  ['(schreibe? )?((überall|unten|drunter|darunter|dazu|(am|ans) (Ende|Schluss)|noch|bitte|neu|new) ?)+: A', 'say: A'],
  ['(unten|drunter|(am|ans) (Ende|Schluss)) (bitte |noch )*(?=.+: |[“"„])A', 'say: A'],
  // "Add a line at the bottom: Bring a mat", "öffnungszeiten dazu: 9–19 Uhr"
  ['.+ ((at|on) the (bottom|top|end)|below|underneath|unten|dazu|drunter|drauf)(:|,(?=.*\\d.*\\d)) A', 'add: A'],
  // "You forgot that dogs are welcome", "the reward is missing, £50"
  ["(you|i)( have|[’']ve)? (forgot|forgotten|left out|missed)( to (say|mention|add|write|put in))? A", 'add A'],
  [
    'A(,| –) (bitte |kannst du )*(schreib (das|es)|das (muss|soll|sollte|fehlt|habe? ich vergessen))( bitte| noch| auch| dazu| drauf)*',
    'add: A',
  ],
  ['(du hast )?A ((is|are) missing|vergessen|fehl(t|en)( noch)?)(?<B>[,:].+)?', 'add AB'],
  // "Tables cost £10, add that", "Bei Regen im Saal, das muss noch drauf"
  ['A(,| -) (please |can you |could you )*(add|write|mention|put) (that|it|this)( too| in| on| somewhere)*', 'add: A'],
  ['((mache?|ich (brauche|möchte|hätte gern)) (bitte )?noch|(i|we) (also )?need(?= (another|one) )) A', 'add A'],
  ['(wir sind )?umgezogen( nach| in die)?:? A', 'ändere die Adresse in A'],
  // "We no longer have the hake"
  [
    "((we|i)([’']re| are)? (no longer|not|don[’']?t) (have|do|sell|serve|having|doing|selling|serving)|there[’']s no more) A( any ?more)?",
    'remove A',
  ],
  ['(wir|ich) (haben?|machen?) (kein(en?)? )?A (nicht )?mehr', 'entferne A'],
  ['A \\S+en wir nicht( mehr)?( an)?', 'entferne A'],
  // "I’ve spelt my name wrong, it’s Ruthe", "text’s too small"
  ['.+ (spelt|spelled|got|wrote|written) .+ wrong, A', 'A'],
  ["A[’']s too B", 'A is too B'],
  // "She's turning 7"
  ["(she|he|they)([’']s| is| are)? (now )?turn(s|ing)? (?<A>\\d+)", 'birthday A'],
  ['(sie|er) wird (jetzt |schon |doch )*(?<A>\\d+)', 'Geburtstag A'],
].map(([said = '', order = '']) => ({
  said: patternOf(said),
  // "AB" is what A stands for, followed by what B does.
  order: order.replace(/(?<!\p{L})[ABV]+(?!\p{L})/gu, (names) => names.replace(/./g, '$<$&>')),
}))

/** A clause as the order that it stands for. */
export function inOrder(clause: string): string {
  // "No hake today, cod instead" is an exchange.
  const fits = ({ said, order }: (typeof phrasings)[number]) =>
    said.test(clause) && !(order.startsWith('remove') && clause.includes(', '))
  const { said, order } = phrasings.find(fits) ?? { said: '', order: '' }
  return said ? clause.replace(said, order) : clause
}

function patternOf(said: string): RegExp {
  const pattern = said.replace(/\((?!\?)/g, '(?:').replace(/(?<![\p{L}<])[AB](?!\p{L})/gu, '(?<$&>.+?)')
  return new RegExp(`^${pattern}$`, 'iu')
}
