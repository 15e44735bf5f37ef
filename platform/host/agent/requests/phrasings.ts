/** Other ways to say an order, each in the words that the verbs of `vocabulary` know. The first that fits counts. */
const phrasings: readonly (readonly [said: RegExp, order: string])[] = [
  // "Can the year be 2028"
  [/^can (.+?) (be|say|go|come) (.+)$/iu, '$1 should $2 $3'],
  // "Take the hake off"
  [/^(take|put|leave|nimm|lass) (.+) (out|off|away|in|weg|raus)$/iu, '$1 $3 $2'],
  // "It needs to say “Bring a mat”", "oben soll stehen: …"
  [
    /^(?:(?:it|this) )?(?:also )?(?:needs to|should|must|has to) (?:also |just )?(?:say|mention|read):? (.+)$/iu,
    'say: $1',
  ],
  [/^(?:(?:es|da|hier) )?(?:soll|muss|sollte) (?:noch |auch )*stehen:? (.+)$/iu, 'say: $1'],
  [/^(oben|unten|ganz oben) (?:soll|muss|sollte) (?:noch |auch )*stehen:? (.+)$/iu, 'say: $2 $1'],
  [/^(oben|unten|ganz oben) (?:soll|muss|sollte) (?:noch |auch )*(.+) stehen$/iu, 'say: $2 $1'],
  // "On the back soll noch my name stehen, Paul"
  [/^(auf .+?) (?:soll|muss|sollte) (?:noch |auch )*.+ stehen, (.+)$/iu, 'say $1: $2'],
  [/^(auf .+?) (?:soll|muss|sollte) (?:noch |auch )*(.+) stehen$/iu, 'say $1: $2'],
  // "You forgot that dogs are welcome", "the reward is missing, £50"
  [
    /^you(?: have|[’']ve)? (?:forgot|forgotten|left out|missed)(?: to (?:say|mention|add|write|put in))? (.+)$/iu,
    'add $1',
  ],
  [/^(.+) (?:is|are) missing(,? .+)?$/iu, 'add $1$2'],
  [/^du hast (.+) vergessen(,? .+)?$/iu, 'ergänze $1$2'],
  [/^(?:es |da |hier )?(?:fehlt|fehlen) (?:noch )?(.+)$/iu, 'ergänze $1'],
  [/^(.+) (?:fehlt|fehlen) (?:noch )?(.+)$/iu, 'ergänze $2 $1'],
  [/^(.+) (?:fehlt|fehlen)(?: noch)?$/iu, 'ergänze $1'],
  // "She's turning 7"
  [/^(?:she|he|they)(?:[’']s| is| are)? (?:now )?turn(?:s|ing)? (\d+)$/iu, 'birthday $1'],
  [/^(?:sie|er) wird (?:jetzt |schon |doch )*(\d+)$/iu, 'Geburtstag $1'],
  // "We no longer have the hake"
  [/^(?:we|i) (?:no longer|don[’']?t) (?:have |do |sell |serve |offer )(.+?)(?: any ?more)?$/iu, 'remove $1'],
  [/^there(?:[’']s| is| are) no more (.+)$/iu, 'remove $1'],
  [/^(?:wir|ich) (?:haben|machen|habe|mache) (?:keinen? )?(.+) (?:nicht )?mehr$/iu, 'entferne $1'],
]

/** A clause as the order that it stands for. */
export function inOrder(clause: string): string {
  const [said, order] = phrasings.find(([said]) => said.test(clause)) ?? []
  return said && order ? clause.replace(said, order) : clause
}
