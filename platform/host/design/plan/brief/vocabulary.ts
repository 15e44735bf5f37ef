import { briefRules } from '../format/briefRules'
import { colorWordsIn } from '../look/palettes'
import { lookWords } from '../look/themes'
import { notesWords } from '../texts/speakerNotes'
import { anyOf } from './briefText'
import { numberWords } from './numbersIn'

/** The words with which people speak to whoever designs, by what becomes of them. Each list is a pattern; blanks part its words, `_` is a blank. */

const listed = (...lists: readonly string[]): RegExp => {
  // "I'd" isn't "I" with something after it.
  const words = lists
    .join(' ')
    .trim()
    .split(/\s+/)
    .sort((a, b) => b.length - a.length)
  return anyOf(words.join('|').replaceAll('_', ' '), 'giu')
}

const everywhere = (words: RegExp): RegExp => new RegExp(words.source, 'giu')

/** "A birthday card" says by its name what stands on it. */
export const greetingCards = listed(
  '(?:birthday|thank[_-]you|christmas|xmas|new_year(?:’s)?|get[_-]well)_(?:post)?cards?',
  '(?:geburtstags|dankes|weihnachts|neujahrs|genesungs)(?:post)?karten?',
)

/** People get messages by it, too. */
const isNoKind = ({ words }: (typeof briefRules)[number]) => words.test('whatsapp')

export const kinds: readonly RegExp[] = [
  greetingCards,
  // Before the shorter words of the rules.
  listed(
    'posts? graphics? (?:photo|picture)_?books? adverts? ads?(?=_(?:in|for|on)) invites? announcements? infographics? collages? quotes? opening_titles',
    'fotobuch anzeigen? beitr(?:ag|äge) ankündigung(?:en)? infografik(?:en)? zitate? (?:drinks|wine)_lists? app[_-]store(?:[_-]\\p{L}+)?',
    'book_covers? buchcover save[_-]the[_-]dates? plakt postr flyr fl[iy]er danksagung(?:skarten?)? \\p{L}*spots? \\p{L}*filme? \\p{L}*videos?',
  ),
  ...briefRules.slice(0, -1).flatMap((rule) => (isNoKind(rule) ? [] : [everywhere(rule.words)])),
]

const counted =
  'pages?|slides?|cards?|screens?|screenshots?|posts?|stories|scenes|formats?|sizes|versions?|posters?|flyers?|of them|pieces|seiten?|folien|karten|szenen|formaten?|größen|stück|bilder|seconds?|secs?|sekunden?|minutes?|minuten?'

const unit = '(?:mm|cm|m|in|inch(?:es)?|px|pixels?|zoll|″|")'
const number = '\\d+(?:[.,]\\d+)?'

/** What the plan heeds. */
export const followedWords: readonly RegExp[] = [
  // "Six slides", "4 App Store screenshots": the number belongs to what it counts.
  new RegExp(
    `(?<![\\p{L}\\d.,:])(?:\\d{1,3}|${numberWords})(?=[ -](?:\\p{L}+[ -]){0,3}(?:${counted})(?!\\p{L}))`,
    'giu',
  ),
  listed('seconds? secs? sekunden? minutes? minuten? of_them pieces stück'),
  ...kinds,
  everywhere(notesWords),
  new RegExp(`(?<!\\d)${number}\\s?${unit}?\\s?(?:x|×|by|mal)\\s?${number}(?:\\s?${unit})?(?!\\p{L})`, 'giu'),
  /(?<![\d:.,])\d{1,2} ?: ?(?:\d|16)(?![\d:])/g,
  /(?<![\p{L}\d])\d{1,3}[ -]?(?:s|secs?|seconds?|sek|sekunden?)(?![\p{L}\d])/giu,
  listed(
    '(?:din[_-]?)?[abc][0-8] din[_-]?lang dl us_letter tabloid landscape portrait square upright vertical horizontal wide(?:screen)? in_a_row',
    'quer(?:format)? hoch(?:format|kant)? quadrat(?:isch\\p{L}*)? klappkarte',
    '(?:\\d+(?:[.,]\\d+)?_?mm_)?(?:bleed|beschnitt|anschnitt) (?:both|two)[_-]sides? (?:double|two)[_-]sided front_and_back (?:beid|doppel)seitig\\p{L}*',
  ),
  // Where it is shown.
  listed(
    'instagram insta tik_?tok you_?tube linked_?in facebook pinterest twitter whats_?app social(?:_media)? (?:app|play)_store reels feed status',
    'print(?:ed|ing)? web(?:site)? online newsletters? shop_windows? fence fridge noticeboard (?:front_)?door toilet (?:mobile_|smart)?phones? tablets? ipads?',
    'druck schaufenster zaun kühlschrank (?:haus|eingangs)?tür toilette schwarze_brett soziale_medien handys?',
  ),
  listed(
    '(?:big|large|bold|huge|große?)_(?:type|headlines?|letters|titles?|schrift|überschrift)',
    'that_can_be_read_from_[^.,]{3,40} (?:so_)?(?:people|that_people|everyone)_can_read_it(?:_from_[^.,]{3,20})?',
  ),
  ...colorWordsIn,
  ...lookWords,
]

/** Of a film; in a poster's brief music is what people come for. */
export const heardWords = listed(
  'voice(?:-?overs?)? narrat\\p{L}+ speaker spoken music soundtrack sound_effects? sounds? upbeat background',
  'stimme sprecher\\p{L}* musik geräusche? ton hintergrund',
)

/** What the agent knows and can't do, or leaves as it is. */
export const unfollowedWords = listed(
  '(?:white|negative|blank)_space (?:sans[_-]?)?serifs? hand-?written typeface fonts? typography lettering letterpress type borders? frames? textures? grain',
  'gradients? photo(?:graph(?:s|y|ic)?)?s? pictures? images? illustrat\\p{L}+ drawings? icons? emojis? qr[_-]?codes? logos? moody board paper foil fades? cuts? lines?',
  'weißraum serifen\\p{L}* handschrift\\p{L}* schrift(?:art|en)? rahmen verlauf fotos? bild(?:er)? illustrationen? papier',
  '(?:one|a|an|eine?)_(?:\\p{L}+_){1,3}(?:each|per_(?:page|card|slide|screen)|pro_(?:seite|folie|karte)) each_with_(?:one|an?)_(?:\\p{L}+_?){1,3}',
  '(?:two|three|few|zwei|drei|wenige)_(?:colou?rs|farben)',
)

/** What design is about, whatever is said of it. */
export const designWords = listed(
  'looks? looking feels? feeling styles? tones? mood vibes? atmosphere colou?rs? colou?red accent palettes? shades? formats? sizes? versions? designs? layouts?',
  'captions? pages? screens? text wording button label dark_mode background neon',
  'stil ton stimmung wirkung farben? farbtöne farbwelt farblich akzent größe gestaltung gestalten design aussehen wirken texte? seiten? knopf beutel naturfarben hintergrund',
)

/** Words that say nothing by themselves. */
export const fillers = listed(
  "an? the in on with without and or but of for to as at by from into it its it’s it's is are be this that these then first finally at_the_end",
  'should must would could can will needed let’s please pls make create build lay out produce turn use using do does keep give want need like love looking u',
  "have has get now i i’d i'd we we’d we'd you me us our my your very really quite rather a_bit bit little lots? more less not no nothing avoid don’t don't",
  'too also just only all some any same one new short small quick long simple nice good great beautiful lovely cool pretty friendly confident fresh',
  'high[_-]quality eye[_-]catching folded greeting pitch product promo store series set hi hello hey there thanks thank as_discussed',
  'eine?[nrms]? der die das den dem des im mit ohne und oder aber von für fürs zu[mr]? als an auf bei aus es ist sind sein soll sollen sollte muss',
  'kann könnt kannst könntest bitte mach\\p{L}* erstell\\p{L}* entwirf gestalte bau\\p{L}* nutze? nimm verwende? halte? gib vermeid\\p{L}* möchten? brauchen? hätten?',
  'gern gerne lieber ich wir du ihr mir uns unsere?[nrms]? meine?[nrms]? sehr recht ganz etwas ein_bisschen mehr weniger nicht nichts nix kein\\p{L}* auch nur',
  'alles? gleichen? neue?[nrs]? kurze?[nrs]? kleine?[nrs]? schöne?[nrs]? schön gute?[nrs]? freundlich\\p{L}* frisch\\p{L}* hallo moin danke dankeschön vielen_dank',
  'dir euch anbei wie_besprochen wieder again ca about circa approx around rund etwa ganze[ns]? noch_?mal noch bräuchte unsern same as_well zusätzlich',
)

/** What a brief is about before its name is said: "pictures for my app". */
export const nameless = listed(
  'launch product app ideas? case pictures photos some(?:one|body|thing) care about company event produkt idee bilder firma jemand\\p{L}*',
  'practice business event praxis geschäft',
)

/** Things of a design of which one speaks to whoever makes it, in one of these manners: "leave the phones empty". */
export const spokenOf = listed(
  'type fonts? letters headlines? titles? layout background colou?rs? accent photos? pictures? images? icons? emojis? \\p{L}*clip-?arts? illustrations? logos?',
  'white_?space space px pixels slides? pages? screens? phones texts? wording captions? descriptions? look style tone frames? border stickers? label print',
  'exclamation_marks? hearts balloons flowers read stand poster flyer card banner bag one it sound prices front back',
  'schrift\\p{L}* titelblatt hintergrund akzent farben? \\p{L}*farben fotos? bild(?:er)? \\p{L}*logos? platz rand folien? druck herzen blumen lesen lesbar plakat ton preise',
  'drauf darauf hinten vorne rückseite vorderseite',
)
export const manners = listed(
  'no not nothing without avoid never please pls leave keep make use put show draw should must needs? so_(?:we|people|that|not) big large small later only',
  "if_(?:you_can|possible) stays goes_on i[’']?ll we[’']?ll our_own can_you could_you target",
  'kein\\p{L}* nicht nix ohne nur bitte lieber vermeid\\p{L}* viel wenig groß\\p{L}* jede[rs]? liefern sollen? sollte\\p{L}* muss wär\\p{L}* zielgruppe',
)
