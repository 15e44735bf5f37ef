/**
 * What people write in a brief: wishes for the design, talk with whoever makes it, and words for the page. `voiceOf` learns from these
 * to tell one from another. A phrase that it hears wrongly is mended by adding one like it.
 */
export const examples = {
  wish: `
two pictures | 3 pictures | with 4 photos | three shots | two short clips |
make it big and bold | keep it simple | keep it short | nothing too fancy | not too much text | no photos please |
no pictures of people | no clip art | please don't use red | avoid pink | our colours are green and white | brand colours attached |
use our brand font | use the logo | our logo top left | logo in the corner | leave room for the logo |
leave some space at the bottom for a stamp | plenty of white space | minimal and clean | modern but warm | classic but not boring |
fun but not childish | elegant, a bit vintage | a bit old fashioned | dark background, light text | white text on black |
black and white only | one colour print | two colours at most | warm colours | muted earthy tones | pastel colours, soft shapes |
bright and cheerful | bold colours | summery feel | it should feel calm | the mood should be festive | I want it to look handmade |
make it look expensive | make it pop | make the date stand out | the price should be the biggest thing |
the name needs to be really big | large type so people can read it from across the street | readable from ten metres |
easy to read for older people | big letters | small print at the bottom | serif font please | sans serif | handwritten lettering |
nice typography | just text, no image | type only | photo of a mountain in the background | a picture of tulips would be nice |
maybe with a drawing of a cat | illustration of a bicycle if possible | use the attached photo | use my photo |
put the address at the bottom | put the prices on the right | headline in red | centre everything | everything left aligned |
in two columns | three columns for the names | one slide each | each point on its own slide | one per page |
don't make more than five slides | same look for all of them | same style as last time | similar to the last poster | for print |
for instagram and facebook | it'll be printed on A3 | for the noticeboard | portrait format | landscape | square | with 3 mm bleed |
high resolution please | as a pdf | for our website | slow and calm music | upbeat music | no music | with a voice-over |
soft piano in the background | hard cuts | slow fades | quick cuts, lots of energy | gentle movement | about twenty seconds |
the text comes in one line after another | show each line for three seconds | end with the logo | start with the name |
first the title, then the date | the title at the very end | no sound | funny, but not silly | friendly tone | serious tone |
professional and confident | nothing cheesy | no kitsch | no hearts | no flowers, no balloons | no emojis | no exclamation marks |
don't write sold out | don't mention the price | no price on it | without prices | leave out the phone number |
you don't need to mention the address | my boss hates yellow | my mum wants it in blue | the committee prefers something plain |
spelling exactly as written | keep the capitals | don't change the wording | don't translate it | the typo is intentional |
it's for kids | it's aimed at teenagers | the audience is investors | for people over sixty | colourful | playful | quiet | simple |
bold | minimalist | retro | eye-catching | gold accents | floral border | thin frame around it | with a qr code | add a button |
no borders | rounded corners | matte paper | recycled paper | printed in silver | lots of contrast | good contrast | not too dark |
nothing flashy | not too busy | less is more | think old cinema posters | like a record cover | like an old train ticket |
in the style of the seventies | dinosaur theme | nautical theme | theme: space | space theme | christmas feel but no santa | wintery |
the wide one only needs the title | on the small one just the name | only the logo on the back | nothing on the back |
nothing on the front | the back stays empty | big on the back | small on the chest | white shirt | navy hoodie | shown on a person |
front and back | one idea, four sizes | three will do | speaker notes not needed | no speaker notes | one chart if you can |
sage green | grey with one line of yellow | navy and cream | night colours | the small letters stay small | the title last, alone |
an a4 poster | one page | both sides | first the name, then the address | cream background, serif type | label off-white, black type |
dark mode look | captions short | no logo on it | readable on a phone | good to read from far away | can be read from the back row |
don't make it look like an advert | it must work without sound | the photo should fill the page | keep the photo as it is |
only the headline in colour | use capitals for the title | no stock photos | story and a banner too |
a banner for the website and a story | also as a square post | we'd like it in three sizes | slow pace, soft music | calm pace |
fast pace | floral but not kitschy | if possible with gold foil | definitely no clipart | white space around the title |
the number should be huge | please use an old typewriter font | could the background be a photo? | a hint of yellow somewhere |
the leaderboard banner too | plus a version for the website | no more than ten words per slide | letters blurred at first, then sharp |
a thin navy line around it | off-white with a thin line | one line of yellow | a chart would be nice | the shop's name underneath |
with the name below | my boss is allergic, so mention that on one slide | leave the top free | leave the top 250 px empty | moody |
leave the phones empty | the price goes on a sticker, not on the bag | classic but not stuffy | one small moon |
the theme is pirates, but friendly ones | one slide has to deal with the costs | the little v stays small |
a photo of the sea would be lovely | I'll drop the real pictures in later, so leave the frames empty | and please no cartoon cats |
maybe a small fish somewhere? | energetic | friendly | we had a very formal one last year and nobody came |
keep the left half free for a photo | keep the top third free | must work when it's small | must be readable when it's tiny |
pink is fine but not too sweet | investors are old school | tiny text, lots of nothing | has to hang on the wall |
romantic but no hearts | big | huge | start with a cover | greens and off-white, roomy layout | roomy layout |
lots of room around the words | blues and greys | red is fine but not too much of it | yellow is fine |
something like an old band shirt | something that looks handmade | something official but cheerful | funny monsters would be great |
funny but kind | a drawing of a dragon would be great | we had a corporate-looking one last time | the last one looked too serious |
the old one was too crowded | please make this one warmer | a little more playful than last year | it should look like a real ticket |
should look like it's from a newspaper | looks a bit dangerous | nothing babyish | nothing corporate | not so colourful |
not as loud as last year | not too crowded | classy, not stiff | cosy | cheeky | loud and fast | calm and airy | lively |
vintage feel |
handmade feel | illustrated feel | japanese feel | feels like summer | with a hint of the sea | plain background | paper texture |
brushed letters | typewriter letters | letters like on old signs | letters should touch the edges | big number in the middle |
the names should be equally large | the time matters most | nobody reads small print, so keep it large | must fit on one page |
fits on a fridge door | it hangs outside, so make it readable | people see it from the bus | for screens only |
we print in black and white | we only have a black and white printer | keep the colours of the shop | match our van, it's orange |
same colours as our website | no gradients | no shadows | no cartoon look | no stock people | no faces | no slang | no jargon |
avoid clichés | avoid the word cheap | don't call it a party | make sure the date can't be missed |
make sure the phone number is easy to find | the discount first | show the dog | show the product large | a picture of bread |
a photo of our street would suit it | perhaps a boat in the corner | maybe some stars | some leaves around the edge |
a ribbon across the corner | no pictures of food | no pictures of children | no photos of us | really big | very large | extra large |
pretty but not cute | give it some texture | no flowers, my sister brings enough | no balloons, we have real ones |
pink is fine, but not that pink | start with a cover that says hello | something with oranges | something with waves and gulls |
something with old bicycles | gritty | grainy | he loves football so maybe a ball | she likes baking so maybe a cake |
he loves sailing, maybe a boat | she likes the sea so maybe some shells | it should match the invitation | a bit 80s | loud guitar music | fast synth music | she loves cooking so maybe some herbs | very 60s |
a 90s look | grainy, like an old film | our customers are doctors, so keep it factual |
as a4 for the door | it should be a2 for the shop window | folded in half if that works

bitte groß und fett | bitte schlicht halten | nicht zu viel text | kurz und knapp | bitte keine fotos | ohne bilder | kein clipart |
kein rot bitte | rosa bitte vermeiden | unsere farben sind grün und weiß | in unseren hausfarben | unsere hausschrift |
mit unserem logo | logo oben rechts | unten platz für den stempel lassen | viel weißraum | modern, aber nicht kalt |
klassisch, aber nicht langweilig | lustig, aber nicht albern | elegant und zurückhaltend | etwas altmodisch |
dunkler hintergrund, helle schrift | weiße schrift auf schwarz | nur schwarz-weiß | einfarbiger druck | warme farben | gedeckte töne |
pastellfarben | fröhlich und bunt | kräftige farben | sommerlich | es soll ruhig wirken | die stimmung soll festlich sein |
soll handgemacht aussehen | es soll hochwertig aussehen | das datum soll auffallen | der preis soll am größten sein |
der name muss richtig groß sein | große schrift, damit man es von weitem lesen kann | gut lesbar aus der ferne |
auch für ältere gut zu lesen | serifenschrift | ohne serifen | handschrift wäre schön | nur text, kein bild | im hintergrund ein berg |
ein foto von äpfeln wäre schön | gern mit einer zeichnung | nimm das foto im anhang | adresse unten | preise rechts |
überschrift in rot | alles mittig | linksbündig | zweispaltig | namen in drei spalten | jeder punkt eine folie | pro seite ein satz |
höchstens fünf folien | alle im gleichen stil | wie letztes jahr | zum ausdrucken | für instagram und facebook | wird auf a3 gedruckt |
fürs schwarze brett | hochformat | quer | quadratisch | mit 3 mm beschnitt | als pdf | für die webseite | ruhige musik | flotte musik |
ohne musik | mit sprecher | leises klavier im hintergrund | harte schnitte | sanfte überblendungen | etwa zwanzig sekunden |
am ende das logo | erst der name, dann das datum | der titel ganz am schluss | ohne ton | freundlicher ton | sachlich |
seriös und vertrauenswürdig | nichts kitschiges | kein kitsch | keine herzen | keine blumen | keine emojis | keine ausrufezeichen |
den preis bitte nicht erwähnen | ohne preise | telefonnummer weglassen | die adresse braucht es nicht | mein chef mag kein gelb |
der vorstand will es in blau | bitte genau so schreiben | wortlaut nicht ändern | ist für kinder | richtet sich an jugendliche |
zielgruppe sind senioren | bunt | verspielt | schlicht | ruhig | edel | frech | auffällig | goldene akzente | blumenrand |
dünner rahmen | mit qr-code | mit button | nicht zu dunkel | nicht zu voll | nicht überladen | weniger ist mehr |
wie ein altes kinoplakat | im stil der siebziger | thema dinosaurier | weihnachtlich, aber ohne weihnachtsmann | winterlich |
im kleinen format reicht der titel | auf der rückseite nur das logo | hinten nichts | vorne nichts | hinten groß |
klein auf der brust |
weißes shirt | schwarzer hoodie | an einer person gezeigt | vorne und hinten | das auto parkt davor | mit ösen | drei reichen |
eine idee, drei formate | jeder top eine folie | vorne ein titelblatt | große schrift, viele sehen nicht mehr gut | salbeigrün |
grau und ein gelber strich | ruhige farben | rustikal, aber nicht altbacken | bitte wieder als a5 | rot nur als akzent |
bitte nicht alles grün | schrift neongelb, hemd schwarz | farben: blau und weiß | ton: direkt | gut lesbar aus zehn metern |
auch ohne ton verständlich | läuft im wartezimmer | das foto bleibt wie es ist | nur die überschrift farbig |
dazu ein banner und eine story | auch als quadratischer post | wir hätten es gern in drei größen | langsames tempo | schnelles tempo |
logo bitte oben rechts | mit unserem wappen | schrift erst unscharf, dann scharf | der name kleiner darunter |
am rand nichts wichtiges | muss man vom auto aus lesen können | hinten nur die öffnungszeiten | foto von tulpen wäre schön |
ein foto von der halle wäre toll | direkt, keine jugendsprache | bitte keinen stempel drauf | wir mögen es schlicht |
gern mit viel luft | übersichtlich | die preise rechts | das soll man ohne brille lesen können | bitte keinen zahn |
keinen hund drauf |
rot ist ja klar | blau wäre schön | gelb geht auch | grün und gold | grün und creme, viel platz | schreibschrift, wenn es geht |
lustige monster wären toll | etwas verspielter als letztes jahr | nicht so bunt wie letztes mal | das letzte war zu ernst |
das alte war zu voll | soll aussehen wie eine alte eintrittskarte | soll nach sommer aussehen | nichts steifes | nicht zu brav |
gemütlich | laut und schnell | luftig | lebendig | zart | zart und leicht | etwas mit orangen | was mit alten fahrrädern |
unsere vereinsfarben sind blau und gelb |
die schulfarben sind grün-weiß | das datum schreiben wir von hand rein | den betrag trägt man später mit der hand ein |
es soll zum flyer passen | passend zur einladung | kommt an die tür | kommt ins fenster | kommt ins treppenhaus | hängt im fenster |
wie handgemacht | einfacher hintergrund | buchstaben wie auf alten schildern |
die uhrzeit ist am wichtigsten | die namen gleich groß | muss auf eine seite passen | hängt draußen, also gut lesbar |
man sieht es vom bus aus | wir drucken nur schwarz-weiß | die farben vom laden | passend zu unserer webseite | keine verläufe |
keine schatten | keine comicfiguren | keine gesichter | keine floskeln | das wort billig vermeiden |
das datum darf man nicht übersehen | zuerst der rabatt | ein bild von brot | vielleicht ein boot in der ecke | ein paar sterne |
blätter am rand | hübsch, aber nicht niedlich | text eher kurz | etwas frecher`,

  talk: `
as discussed | as agreed on the phone | here is the text | here's what it should say | the details are below | the rest is up to you |
the text below should be on it | you can write the text | you decide the rest | surprise me | I trust you |
whatever you think looks best | it has to be done by friday | it's urgent | thanks in advance | thank you so much | thanks | please |
hope that makes sense | let me know if you need anything else | does that work? | can you do that? | is that possible? | hi there |
hello | hi, could you help me | hi | hey | I need something for our shop | we need a new design | can you make something for us |
I'm looking for a design | I run a small bakery | we are a small design studio | feel free to shorten it | I'll send the photos later |
I'll add the real screens later | so we can print it ourselves | it goes in the shop window | cheers | many thanks | best regards |
kind regards | dear all | that's it | that's all | any ideas? | what do you think? | could you do this by tomorrow? |
sorry for the short notice | I have no idea about design | I'm not a designer | we did the last one ourselves |
my colleague will look at it tomorrow | just a first draft is fine | ask me if something is unclear | tell me what you need |
folgendes soll draufstehen | ask me what it announces, when and where | ask me about the idea and the audience |
we are an agency | we're a small agency working for a client | our client makes shoes | we don't have a logo yet |
we have never had a flyer |
she turns eighty and loves gardening | he is turning forty and loves football | my dad is mad about trains | the children are nine |
the kids are six and seven | they are all about twelve years old | the pupils are eleven | the kids are four | the kids are small | our kids are five | my students are ten |
my mum turns 60 and loves tea | she turns 80 and loves dogs | he turns 40 and loves cars | she is 75 and loves birds |
we're a small café in York | we're a small florist in Derby | we are a small bakery in Hull | we're a bike shop in Bristol | we are a little bookshop in Bath | ask me for the screens |
help me find the right words | help me choose an order | tell me if you need a photo |
that makes the case for an idea | dont promise anything | never mention money | ask me what it is and who it is for |
ask me about it before you start | we sell candles | we sell honey at the market | lol | the coat of arms we'll add ourselves |
we sell hot sauce | we sell flowers | we run a small farm | we are a choir of thirty | I teach at a primary school |
my sister is getting married | my cat ran away | it's for my grandmother | I need it by monday | need this today if possible |
no rush |
take your time | haha | cool | great | ok | you're a star | can't wait to see it | we have no budget | I tried it myself and failed |
the other agency was too slow | meine schwester heiratet | keine eile | super | toll | bin gespannt | ask me questions first |
the logo we'll add ourselves

wie besprochen | anbei wie besprochen | wie telefonisch vereinbart | der text steht unten | das soll drauf | text darfst du schreiben |
den rest entscheidest du | überrasch mich | mach wie du meinst | muss bis freitag fertig sein | es eilt | danke im voraus |
vielen dank | danke dir | danke | bitte | geht das? | kannst du das machen? | hallo | hallo zusammen | moin |
ich brauche etwas für unseren laden | wir brauchen ein neues design | könntest du uns helfen | ich führe eine kleine bäckerei |
du kannst gern kürzen | fotos schicke ich nach | das bild liefern wir nach | zum selber drucken | damit wir es selbst drucken können |
hängt im schaufenster | viele grüße | liebe grüße | beste grüße | mit freundlichen grüßen | schönen gruß | das wars | das ist alles |
was meinst du? | hast du eine idee? | ich kann sowas nicht | wir haben das sonst immer selbst gemacht | ein erster entwurf reicht |
frag mich, wenn etwas unklar ist | sag mir, was du brauchst | sorry, dass es so kurzfristig ist | liebes team |
danke schon mal | wir sind ein buchladen in köln | wir sind ein kleines café in ulm | wir sind eine bäckerei in bonn |
schon mal danke | vielen dank im voraus | wir haben noch kein logo | bisher hatten wir keinen flyer |
sie wird achtzig und liebt ihren garten | er wird fünfzig und liebt fußball | die kinder sind acht | frag mich nach den bildern |
hilf mir, die richtigen worte zu finden | das wappen fügen wir selber ein | wir verkaufen honig |
wir sind ein kleiner chor | ich unterrichte an einer grundschule | es ist für meine oma | ich brauche es bis montag |
heute noch, wenn es geht | ich habe es selbst versucht | das logo fügen wir selber ein`,

  page: `
doors open at seven | doors 7 pm | free entry | entry free, donations welcome | tickets at the door | tickets on sale now |
tickets £12, students £8 | bring your own mug | bring a friend | bring socks | please bring cash | cash only | card payments welcome |
no dogs | no dogs allowed | no parking on site | no booking needed | no experience needed | no appointment necessary |
no subscription |
no ads | no white dresses | please take off your shoes | please ring the bell | please keep the gate closed | please book ahead |
book online | book your table now | call us today | text me if you have seen him | call Anna | ask for Tom | ask at the counter |
open every day | open daily from nine to five | closed on mondays | closed for renovation | we are closed | we're back on monday |
we are moving | we are hiring | join us | join the team | come and see us | come along | see you there | everyone welcome |
all ages welcome | families welcome | children go free | kids under six free | under 12s free | first class free | first drink on us |
free delivery over thirty pounds | free coffee for early birds | buy one, get one free | half price | 20% off everything |
we can help | we can fix it | we're a team | we are one big family | everything must go | last chance | while stocks last | I also do gardening | I also repair bikes | we also do weddings |
I also teach online | sale ends sunday | until sunday | until 30 september | from september |
every thursday | first come, first served | limited places | only ten places left | rsvp by 1 june | dress code: smart casual |
dress code: colourful | food and drinks available | vegan options available | gluten free | service not included | with live music |
live music from eight | music by the river band | with a talk by Maria Lopez | directed by Lena Holm | photographs by Jane Doe |
an exhibition of paintings | a film by Sam Green | a play in two acts | in memory of | with love from all of us | happy birthday |
congratulations | thank you for coming | we got married | she said yes | please join us for dinner | followed by dinner and dancing |
dinner from six | coffee and cake | soup of the day | tomato soup 6 | roast chicken, potatoes, gravy 15 |
lamb shoulder, white beans, mint 18 | cheese and crackers 8 | red wine 5 | starters | mains | desserts | drinks | to start | sides |
lost cat | missing since tuesday | grey with white paws | very shy | last seen near the station | reward | found a bike |
senior engineer | head of design | consultant | structural engineer | founder and ceo | piano lessons for beginners |
beginners and returning adults | yoga for everyone | one hour | half an hour | near the station | next to the cinema |
in the old mill |
at the town hall | at the harbour | behind the church | 12 Shore Place | 14 Mill Lane, Ludbury | link in bio | swipe up | shop now |
learn more | code SPRING20 | new in | now open | coming soon | sold out by noon | fresh every morning | baked at 4 am | made by hand |
sourdough, croissants, rye | the van you don't need | know what's in your fridge | never lose a receipt again |
share the list with your friends | works offline | three cities, twelve thousand sensors | problem: trees die young |
solution: a small sensor | our team | our goals | what we learned | next steps | questions? | agenda | welcome | break |
forty percent of deliveries are short | revenue grew by a third | we plant a tree for every order | we rent out cargo bikes |
we repair what you love | we teach at home | I teach at home | apply by 15 march | send your cv | part-time, twenty hours a week |
full-time, starting now | driving licence required | clean up after yourself | your mum doesn't work here | please wash your cups |
the lift is out of order | the water will be off from nine to one | sorry for the inconvenience | keep calm and carry on |
slow is fine | do not disturb | est. 2011 | winter sale | summer party | jazz night | quiz night | open day | school fair |
flea market | book club | spring sale: 20% off all bikes | monday yoga with Petra | tuesday pilates | late bus | the red lanterns |
golden hour | blackberry, cocoa, orange peel | black coffee | red lentil soup | green salad | white wine | two bedrooms, balcony |
quiet street, five minutes from the park | it folds | it floats | it fits under your bed | free, no ads, no account |
no account needed | eat it before it turns | scan it in two seconds | out 1 june | how it works: book, ride, return |
thick walls, small windows | notes: blackberry, cocoa | washed, from Ethiopia | roasted in Leith | puddings | allergens on request |
with the support of the college | camera, sound, editing | valid until the end of march | text is best | not on wednesdays | ask me |
4, 8 or 12 weeks | friday supper club | we moved in | wet paint | stay curious | think before you print | less talk, more rock |
make tea, not war | keep it local | use less, live more | red is the new black | black friday | green week | blue monday |
the big draw | the little book of hours | photo walk | poster fair | print workshop | type and coffee |
logo design, websites, packaging | illustration, murals, signs | we design gardens | colour 55, cut 48 | family portraits from 90 |
we're opening a second bakery | opening soon on Mill Lane | free croissant for the first fifty people | from 7am till they're gone |
tell your friends | the pool is closed | the library moves | sensor that costs 9 | market: two million trees a year |
traction: three cities | lamb | beans | mint | beetroot | a small choir from the north | shoes, bags, belts | tea and biscuits |
support is tomorrow | support from the river band | bread and rolls only | weekdays only | our handle is @bakery |
the handle is broken | harbour books | corner books and coffee | please knock | please wait here | thanks for your patience |
dont chase him | don't call after nine | price is 3 once, no subscription | one price, no subscription | I lived on a boat for a year |
architecture studio | the old brewery | the green room | the harbour hall | the corner house | the red lion | sound Will Pryce |
camera Hana Sato | costumes Ada Byrne | no nuts | allergies | window cleaning | conservatory roofs, ask me |
why our office should get a dog | why we need a new library | big Tom, little Tom | big Dave | it's a small grey one |
there's a sticker on it | leave with a smile | leave with a new bike | bring broken things, leave with working ones |
water less than you think | turn them every week | everything without a name gets eaten | love, Tess and Omar | candle shop |
candles and soap | we teach yoga | we bake with old grains | we fix phones while you wait | we are open again | we have moved |
we are looking for a cook | my grandmother's recipes | my first book | for my grandmother | my bike was stolen | she answers to Momo |
he is friendly but shy | he wears a red collar | it has a red handle | red bike with a white basket | blue backpack lost on the train |
green door, second floor | the yellow house by the bridge | white chocolate, sea salt | black tea, lemon | dark chocolate tart |
golden syrup | orange wine | small plates | large pizza | big breakfast | little lunch | soft drinks | warm bread | fresh fish |
crisp apples | old songs, new voices | bold flavours | slow food | quick lunch | quiet hours from ten | no smoking | no entry |
no bikes in the hallway | no phones at the table | no cash | no tickets left | no time for dinner | no plastic | not for sale |
not suitable for children under three | don't feed the ducks | don't miss it | don't forget your towel | do not enter |
make music with us | make your own candle | keep left | keep the door closed | show your ticket | use the other door | use the stairs |
mind the step | start monday | start your day with us | from field to fork | more time for what matters | less waste |
one city, five stages | two for one | three courses | four friends, one guitar | first prize | second floor | last entry at five |
the best bread in town | the night of the museums | the sea in winter | the picture book club | the colour of time |
the font of all wisdom | letters from home | photo exhibition | drawing for beginners | poster sale | typography workshop |
graphic designer | illustrator | by appointment only | fine line tattoos | fine jewellery | portraits by appointment |
no cover charge |
no auditions | no minimum spend | no deposit | no queue | no strings attached | no added sugar | frames, paper, paint |
frames and prints | use drops and arrows to find the way | use the drops twice a day | good luck | get well soon | well done |
you did it | you rock | we love you | see you in september | bright ideas for small rooms | simple recipes for busy people |
easy parking | custom frames | thanks for coming | thank you for your visit | make my day 12.50 | make it a double 9.50 |
keep it cool 7.80 | big savings | small prices | so proud of you |
handmade in Leeds

einlass 19 uhr | eintritt frei | eintritt frei, spenden willkommen | karten an der abendkasse | vorverkauf ab sofort |
wir helfen euch | wir können das reparieren | bitte eigene tasse mitbringen | bringt freunde mit | bitte klingeln | bitte tür schließen | bitte fenster im keller schließen |
bitte schuhe ausziehen | bitte bis 1. mai bescheid geben | bitte anmelden bei Moni | nur barzahlung | keine hunde |
keine parkplätze vor ort | keine anmeldung nötig | keine vorkenntnisse nötig | keine geschenke | keine standgebühr |
kein vorwissen nötig | ruhetag dienstag | täglich geöffnet | montags geschlossen | wegen umbau geschlossen | wir ziehen um |
wir suchen verstärkung | wir suchen eine tischlerin | wir freuen uns auf euch | wir feiern | wir heiraten | kommt vorbei |
komm vorbei |
komm ins team | alle sind willkommen | für groß und klein | kinder frei | kinder unter sechs frei | ermäßigt 5 euro |
der erste kaffee geht aufs haus | alles muss raus | zwanzig prozent auf alles | nur solange der vorrat reicht | bis sonntag |
bis 30. september | ab september | jeden mittwoch | jeden ersten donnerstag | nur noch wenige plätze | einladung folgt |
um antwort wird gebeten | für essen und trinken ist gesorgt | mit live-musik | musik von den rebläusen |
mit einem vortrag von Miriam Holtz | fotografien von Hanne Velde | ausstellung | ein film von | leitung: Friedemann Aue |
orgel: Li Petersen | wir nehmen abschied | in liebe | danken wir von herzen | alles gute zum geburtstag | herzlichen glückwunsch |
kaffee und kuchen | kuchen 2 euro | suppe des tages | linsensuppe 6 | zwiebelrostbraten mit spätzle | feldsalat mit speck |
vegetarisch | vorspeisen | hauptgerichte | nachspeisen | getränke | glühwein | bratwurst | becherpfand | glaspfand 3 euro |
katze vermisst | seit dienstag vermisst | sehr scheu | zuletzt gesehen am bahnhof | finderlohn | zahnärztin | sprechzeiten |
geschäftsführer | termine nach vereinbarung | klavierunterricht für anfänger | yoga für alle | eine stunde | neben dem kino |
gleich neben dem kino | in der alten mühle | im rathaus | am hafen | hinter der kirche | lindenallee 118, 13088 berlin |
mehr erfahren |
jetzt bestellen | neu im sortiment | neue sorten sind da | jetzt geöffnet | täglich frisch | von hand gemacht |
nie wieder vertrocknet |
auch offline | ticket ab 2 euro | begrüßung | kassenbericht | verschiedenes | pause | unser team | unsere ziele |
was haben wir gelernt | fragen? | warum bienen wichtig sind | der bienenstaat | quellen | bei regen fällt es aus |
bei regen in der halle | das wasser wird abgestellt | zwischen 9 und 13 uhr wird das wasser abgestellt | der aufzug ist außer betrieb |
wir bitten um verständnis | hausverwaltung krüger | vollzeit, ab sofort | bewerbung an | führerschein erforderlich |
ausbildung zum dachdecker | oben ist es schöner | nur noch ein kapitel | wer langsam geht, sieht mehr | sommerfest | adventskonzert |
flohmarkt | tag der offenen tür | weinfest | mitgliederversammlung | weihnachtsmarkt | schwarze sesam | rote grütze | weißwein |
grüner salat | rotkohl, klöße | drei zimmer, balkon | ruhige lage | es ist eine überraschung | sehtest ohne termin | der melder geht |
nachts um drei | wir brauchen dreißig leute | abfahrten in echtzeit | barrierefreie wege | allergene auf nachfrage |
sprechzeiten mo bis do | schnuppern kostet nichts | schuhe leihen 3 euro | für die liebevolle anteilnahme | familie brandt |
was nehme ich mit? | kurze sätze | üben an eigenen texten | einfach schreiben | schwarzer freitag | rote nacht | die bunte woche |
fotospaziergang | druckwerkstatt | wir gestalten gärten | farbe ab 55, schnitt 48 | familienfotos ab 90 | hinten im hof |
im hinterhaus | frisch gestrichen | weniger reden, mehr tun | leise bitte | bitte nicht füttern | bitte nicht stören |
wir eröffnen eine zweite bäckerei | das schwimmbad bleibt geschlossen | die bücherei zieht um | lamm | bohnen | minze |
schuhe, taschen, gürtel | tee und kekse | frische brötchen ab sieben | blumen Krause | blumen Özdemir | bäckerei Huber |
café am markt |
kamera Jonas Wolf | ton Mia Lang | erinnert ans gießen | warum wir einen hund brauchen | wir backen mit altem korn |
wir reparieren dein rad | wir haben wieder offen | wir sind umgezogen | wir suchen einen koch | rezepte meiner großmutter |
sie hört auf momo | er ist lieb, aber scheu | trägt ein rotes halsband | rotes rad mit weißem korb | das gelbe haus an der brücke |
grüne tür, zweiter stock | weiße schokolade, meersalz | schwarzer tee, zitrone | kleine teller | großes frühstück | warmes brot |
frischer fisch | alte lieder, neue stimmen | ruhezeit ab zehn | rauchen verboten | kein eintritt | keine räder im flur |
keine handys am tisch | kein einlass nach acht | nicht für kinder unter drei | enten nicht füttern | handtuch nicht vergessen |
mach mit | mach musik mit uns | macht eure eigene kerze | links gehen | tür geschlossen halten | andere tür benutzen | vorsicht stufe |
vorsicht, frisch gebohnert | mehr zeit für das, was zählt | drei gänge | erster preis | letzter einlass um fünf |
das beste brot der stadt | die lange nacht der museen | das meer im winter | zeichnen für anfänger | schriftworkshop | grafikerin |
illustrator | plakate von 1920 bis heute | keine kaution | kein vorsprechen | kein mindestumsatz | kein zuckerzusatz |
farben, pinsel, papier | rahmen und drucke | große auswahl | kleine preise | ruhige zimmer | gute besserung | viel glück |
schöne ferien | du hast es geschafft | gut gemacht | danke für euren besuch | danke, dass ihr da wart | einfache rezepte`,
}
