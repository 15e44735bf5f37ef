/** The languages of the dictionary's columns, by the names under which they are asked for. */
export const languages = [
  'English',
  'Spanish',
  'French',
  'German',
  'Portuguese',
  'Italian',
  'Russian',
  'Mandarin Chinese',
  'Japanese',
] as const

/**
 * One word or phrase a row, with nine places parted by "|" in the order of `languages`. A place
 * without a word still needs its bar, or later words slip into the wrong language: "the" has six
 * words and three empty places. A blank line between rows would become a row of one empty word.
 * The English is lower case even in "monday", while German nouns keep their capital. Phrases have
 * rows of their own where single words would mislead: "book" is "libro", but "book now" is
 * "reserva ahora". Other columns repeat themselves: "mañana" is both morning and tomorrow.
 */
const rows = `
a | un | un | ein | um | un |  | 一个 |
about us | sobre nosotros | à propos | über uns | sobre nós | chi siamo | о нас | 关于我们 | 私たちについて
about | sobre | sur | über | sobre | su | о | 关于 | について
add a heading | añade un título | ajoutez un titre | Überschrift hinzufügen | adicione um título | aggiungi un titolo | добавьте заголовок | 添加标题 | 見出しを追加
all | todos | tous | alle | todos | tutti | все | 所有 | すべて
always | siempre | toujours | immer | sempre | sempre | всегда | 总是 | いつも
an | un | un | ein | um | un |  | 一个 |
and | y | et | und | e | e | и | 和 | と
are | son | sont | sind | são | sono |  | 是 | です
art | arte | art | Kunst | arte | arte | искусство | 艺术 | アート
at | en | à | bei | em | a | в | 在 | で
autumn | otoño | automne | Herbst | outono | autunno | осень | 秋天 | 秋
beach | playa | plage | Strand | praia | spiaggia | пляж | 海滩 | ビーチ
beautiful | hermoso | beau | schön | bonito | bello | красивый | 美丽的 | 美しい
best | mejor | meilleur | beste | melhor | migliore | лучший | 最好的 | 最高の
big | grande | grand | groß | grande | grande | большой | 大 | 大きな
blue | azul | bleu | blau | azul | blu | синий | 蓝色 | 青い
boat | barco | bateau | Boot | barco | barca | лодка | 船 | ボート
book now | reserva ahora | réservez maintenant | jetzt buchen | reserve agora | prenota ora | забронируйте сейчас | 立即预订 | 今すぐ予約
book | libro | livre | Buch | livro | libro | книга | 书 | 本
bread | pan | pain | Brot | pão | pane | хлеб | 面包 | パン
buy now | compra ahora | achetez maintenant | jetzt kaufen | compre agora | acquista ora | купить сейчас | 立即购买 | 今すぐ購入
buy | compra | achetez | kaufen | compre | compra | купить | 购买 | 買う
by | por | par | von | por | di | от | 由 | による
can | puedes | pouvez | kannst | pode | puoi | можете | 可以 | できます
children | niños | enfants | Kinder | crianças | bambini | дети | 孩子 | 子ども
city | ciudad | ville | Stadt | cidade | città | город | 城市 | 街
coffee | café | café | Kaffee | café | caffè | кофе | 咖啡 | コーヒー
collection | colección | collection | Kollektion | coleção | collezione | коллекция | 系列 | コレクション
colour | color | couleur | Farbe | cor | colore | цвет | 颜色 | 色
colours | colores | couleurs | Farben | cores | colori | цвета | 颜色 | 色
come | ven | venez | komm | venha | vieni | приходите | 来 | 来て
coming soon | próximamente | bientôt | demnächst | em breve | prossimamente | скоро | 即将推出 | 近日公開
concert | concierto | concert | Konzert | concerto | concerto | концерт | 音乐会 | コンサート
contact | contacto | contact | Kontakt | contato | contatto | контакт | 联系 | お問い合わせ
daily | a diario | tous les jours | täglich | diariamente | ogni giorno | ежедневно | 每天 | 毎日
day | día | jour | Tag | dia | giorno | день | 天 | 日
design | diseño | design | Design | design | design | дизайн | 设计 | デザイン
discover | descubre | découvrez | entdecke | descubra | scopri | откройте | 发现 | 見つけよう
dream | sueño | rêve | Traum | sonho | sogno | мечта | 梦想 | 夢
easy | fácil | facile | einfach | fácil | facile | легко | 简单 | 簡単
evening | tarde | soir | Abend | noite | sera | вечер | 晚上 | 夕方
event | evento | événement | Veranstaltung | evento | evento | событие | 活动 | イベント
every day | todos los días | chaque jour | jeden Tag | todos os dias | ogni giorno | каждый день | 每天 | 毎日
every | cada | chaque | jeden | cada | ogni | каждый | 每 | 毎
everyone | todos | tout le monde | alle | todos | tutti | все | 每个人 | みんな
family | familia | famille | Familie | família | famiglia | семья | 家庭 | 家族
festival | festival | festival | Festival | festival | festival | фестиваль | 节日 | フェスティバル
flowers | flores | fleurs | Blumen | flores | fiori | цветы | 花 | 花
food | comida | cuisine | Essen | comida | cibo | еда | 美食 | 料理
for | para | pour | für | para | per | для | 为 | のための
free entry | entrada libre | entrée libre | Eintritt frei | entrada livre | ingresso libero | вход свободный | 免费入场 | 入場無料
free | gratis | gratuit | kostenlos | grátis | gratis | бесплатно | 免费 | 無料
fresh bread | pan fresco | pain frais | frisches Brot | pão fresco | pane fresco | свежий хлеб | 新鲜面包 | 焼きたてのパン
fresh | fresco | frais | frisch | fresco | fresco | свежий | 新鲜的 | 新鮮な
friday | viernes | vendredi | Freitag | sexta-feira | venerdì | пятница | 星期五 | 金曜日
friends | amigos | amis | Freunde | amigos | amici | друзья | 朋友 | 友だち
from | de | de | von | de | da | из | 从 | から
fun | divertido | amusant | lustig | divertido | divertente | весело | 有趣 | 楽しい
garden | jardín | jardin | Garten | jardim | giardino | сад | 花园 | 庭
good morning | buenos días | bonjour | guten Morgen | bom dia | buongiorno | доброе утро | 早上好 | おはようございます
good | bueno | bon | gut | bom | buono | хороший | 好 | 良い
grand opening | gran inauguración | grande ouverture | große Eröffnung | grande inauguração | grande apertura | торжественное открытие | 盛大开业 | グランドオープン
great | genial | formidable | großartig | ótimo | ottimo | отличный | 很棒的 | 素晴らしい
green | verde | vert | grün | verde | verde | зелёный | 绿色 | 緑の
hand | mano | main | Hand | mão | mano | рука | 手 | 手
happy birthday | feliz cumpleaños | joyeux anniversaire | alles gute zum Geburtstag | feliz aniversário | buon compleanno | с днём рождения | 生日快乐 | お誕生日おめでとう
happy | feliz | heureux | glücklich | feliz | felice | счастливый | 快乐的 | 幸せな
have | tienen | ont | haben | têm | hanno | имеют | 有 | あります
hello | hola | bonjour | hallo | olá | ciao | привет | 你好 | こんにちは
here | aquí | ici | hier | aqui | qui | здесь | 这里 | ここ
home | casa | maison | Zuhause | casa | casa | дом | 家 | 家
house | casa | maison | Haus | casa | casa | дом | 房子 | 家
ice cream | helado | glace | Eis | sorvete | gelato | мороженое | 冰淇淋 | アイスクリーム
idea | idea | idée | Idee | ideia | idea | идея | 想法 | アイデア
in the north | en el norte | dans le nord | im Norden | no norte | nel nord | на севере | 在北方 | 北の
in town | en la ciudad | en ville | in der Stadt | na cidade | in città | в городе | 城里 | 街の
in | en | dans | in | em | in | в | 在 | で
is | es | est | ist | é | è |  | 是 | です
it | esto | cela | es | isso | questo | это | 它 | それ
join us | únete | rejoignez-nous | mach mit | junte-se a nós | unisciti a noi | присоединяйтесь | 加入我们 | ご参加ください
learn more | más información | en savoir plus | mehr erfahren | saiba mais | scopri di più | узнать больше | 了解更多 | 詳しく見る
life | vida | vie | Leben | vida | vita | жизнь | 生活 | 人生
light | luz | lumière | Licht | luz | luce | свет | 光 | 光
limited edition | edición limitada | édition limitée | limitierte Auflage | edição limitada | edizione limitata | ограниченная серия | 限量版 | 限定版
live music | música en vivo | musique live | Live-Musik | música ao vivo | musica dal vivo | живая музыка | 现场音乐 | ライブ音楽
live | en vivo | en direct | live | ao vivo | dal vivo | вживую | 现场 | ライブ
love | amor | amour | Liebe | amor | amore | любовь | 爱 | 愛
made | hecho | fait | gemacht | feito | fatto | сделано | 制作 | 作られた
market | mercado | marché | Markt | mercado | mercato | рынок | 市场 | マーケット
monday | lunes | lundi | Montag | segunda-feira | lunedì | понедельник | 星期一 | 月曜日
more | más | plus | mehr | mais | più | больше | 更多 | もっと
morning | mañana | matin | Morgen | manhã | mattina | утро | 早晨 | 朝
mountains | montañas | montagnes | Berge | montanhas | montagne | горы | 山 | 山
music festival | festival de música | festival de musique | Musikfestival | festival de música | festival di musica | музыкальный фестиваль | 音乐节 | 音楽フェスティバル
music | música | musique | Musik | música | musica | музыка | 音乐 | 音楽
my | mi | mon | mein | meu | il mio | мой | 我的 | 私の
nature | naturaleza | nature | Natur | natureza | natura | природа | 自然 | 自然
new collection | nueva colección | nouvelle collection | neue Kollektion | nova coleção | nuova collezione | новая коллекция | 新系列 | 新コレクション
new | nuevo | nouveau | neu | novo | nuovo | новый | 新 | 新しい
nice | bonito | joli | nett | agradável | carino | приятный | 不错的 | 素敵な
night | noche | nuit | Nacht | noite | notte | ночь | 夜晚 | 夜
not | no | pas | nicht | não | non | не | 不 | ない
now open | ya abierto | maintenant ouvert | jetzt geöffnet | já aberto | ora aperto | уже открыто | 现已开放 | 営業中
now | ahora | maintenant | jetzt | agora | ora | сейчас | 现在 | 今
of | de | de | von | de | di |  | 的 | の
of the | del | du | der | do | del |  | 的 | の
offer | oferta | offre | Angebot | oferta | offerta | предложение | 优惠 | オファー
on | en | sur | auf | em | su | на | 在 | で
one | uno | un | eins | um | uno | один | 一 | 一つ
only | solo | seulement | nur | só | solo | только | 只有 | だけ
open | abierto | ouvert | geöffnet | aberto | aperto | открыто | 营业 | 営業中
opening | inauguración | ouverture | Eröffnung | inauguração | apertura | открытие | 开业 | オープン
or | o | ou | oder | ou | o | или | 或 | または
our | nuestro | notre | unser | nosso | il nostro | наш | 我们的 | 私たちの
party | fiesta | fête | Party | festa | festa | вечеринка | 派对 | パーティー
people | gente | gens | Menschen | pessoas | persone | люди | 人们 | 人々
perfect | perfecto | parfait | perfekt | perfeito | perfetto | идеальный | 完美的 | 完璧な
photo | foto | photo | Foto | foto | foto | фото | 照片 | 写真
price | precio | prix | Preis | preço | prezzo | цена | 价格 | 価格
really | realmente | vraiment | wirklich | realmente | davvero | действительно | 真的 | 本当に
red | rojo | rouge | rot | vermelho | rosso | красный | 红色 | 赤い
sale | rebajas | soldes | Ausverkauf | promoção | saldi | распродажа | 特卖 | セール
saturday | sábado | samedi | Samstag | sábado | sabato | суббота | 星期六 | 土曜日
sauna | sauna | sauna | Sauna | sauna | sauna | сауна | 桑拿 | サウナ
save the date | reserva la fecha | réservez la date | Termin vormerken | reserve a data | salva la data | сохраните дату | 敬请留意日期 | 日程を空けておいてください
sea | mar | mer | Meer | mar | mare | море | 大海 | 海
see | ver | voir | sehen | ver | vedere | видеть | 看 | 見る
shop now | compra ahora | achetez maintenant | jetzt einkaufen | compre agora | acquista ora | в магазин | 立即选购 | 今すぐ購入
shop | tienda | boutique | Laden | loja | negozio | магазин | 商店 | ショップ
sign up | regístrate | inscrivez-vous | jetzt anmelden | inscreva-se | iscriviti | зарегистрируйтесь | 注册 | 登録する
simple | simple | simple | einfach | simples | semplice | простой | 简单 | シンプルな
small | pequeño | petit | klein | pequeno | piccolo | маленький | 小 | 小さな
special offer | oferta especial | offre spéciale | Sonderangebot | oferta especial | offerta speciale | специальное предложение | 特别优惠 | 特別オファー
spring | primavera | printemps | Frühling | primavera | primavera | весна | 春天 | 春
start | empieza | commencez | starte | comece | inizia | начните | 开始 | 始めよう
starts here | empieza aquí | commence ici | beginnt hier | começa aqui | inizia qui | начинается здесь | 从这里开始 | ここから始まる
story | historia | histoire | Geschichte | história | storia | история | 故事 | 物語
summer festival | festival de verano | festival d’été | Sommerfest | festival de verão | festival estivo | летний фестиваль | 夏日节 | 夏祭り
summer opening | apertura de verano | ouverture estivale | Sommereröffnung | abertura de verão | apertura estiva | летнее открытие | 夏季开业 | 夏のオープン
summer sale | rebajas de verano | soldes d’été | Sommerschlussverkauf | promoção de verão | saldi estivi | летняя распродажа | 夏季特卖 | サマーセール
summer | verano | été | Sommer | verão | estate | лето | 夏天 | 夏
sun | sol | soleil | Sonne | sol | sole | солнце | 太阳 | 太陽
sunday | domingo | dimanche | Sonntag | domingo | domenica | воскресенье | 星期日 | 日曜日
tea | té | thé | Tee | chá | tè | чай | 茶 | お茶
thank you | gracias | merci | danke | obrigado | grazie | спасибо | 谢谢 | ありがとう
the | el | le | die | o | il |  |  |
this weekend | este fin de semana | ce week-end | dieses Wochenende | este fim de semana | questo fine settimana | в эти выходные | 本周末 | 今週末
this | este | ce | dieser | este | questo | этот | 这个 | この
thursday | jueves | jeudi | Donnerstag | quinta-feira | giovedì | четверг | 星期四 | 木曜日
tickets | entradas | billets | Tickets | ingressos | biglietti | билеты | 门票 | チケット
time | tiempo | temps | Zeit | tempo | tempo | время | 时间 | 時間
to | a | à | zu | para | a | к | 到 | へ
today | hoy | aujourd’hui | heute | hoje | oggi | сегодня | 今天 | 今日
tomorrow | mañana | demain | morgen | amanhã | domani | завтра | 明天 | 明日
tonight | esta noche | ce soir | heute Abend | hoje à noite | stasera | сегодня вечером | 今晚 | 今夜
travel | viajes | voyage | Reisen | viagem | viaggi | путешествия | 旅行 | 旅
tuesday | martes | mardi | Dienstag | terça-feira | martedì | вторник | 星期二 | 火曜日
until | hasta | jusqu’à | bis | até | fino a | до | 直到 | まで
very | muy | très | sehr | muito | molto | очень | 非常 | とても
water | agua | eau | Wasser | água | acqua | вода | 水 | 水
we | nosotros | nous | wir | nós | noi | мы | 我们 | 私たちは
wednesday | miércoles | mercredi | Mittwoch | quarta-feira | mercoledì | среда | 星期三 | 水曜日
week | semana | semaine | Woche | semana | settimana | неделя | 周 | 週
weekend | fin de semana | week-end | Wochenende | fim de semana | fine settimana | выходные | 周末 | 週末
welcome | bienvenido | bienvenue | willkommen | bem-vindo | benvenuto | добро пожаловать | 欢迎 | ようこそ
which | que | qui | der | que | che | который |  |
white | blanco | blanc | weiß | branco | bianco | белый | 白色 | 白い
wine | vino | vin | Wein | vinho | vino | вино | 葡萄酒 | ワイン
winter | invierno | hiver | Winter | inverno | inverno | зима | 冬天 | 冬
with | con | avec | mit | com | con | с | 和 | と
workshop | taller | atelier | Workshop | oficina | laboratorio | мастер-класс | 工作坊 | ワークショップ
world | mundo | monde | Welt | mundo | mondo | мир | 世界 | 世界
year | año | an | Jahr | ano | anno | год | 年 | 年
yes | sí | oui | ja | sim | sì | да | 是 | はい
you | tú | vous | du | você | tu | вы | 你 | あなた
your text here | tu texto aquí | votre texte ici | dein Text hier | seu texto aqui | il tuo testo qui | ваш текст здесь | 在此输入文字 | ここにテキスト
your | tu | votre | dein | seu | il tuo | ваш | 你的 | あなたの
`

/** Words and phrases that designs often hold, in the order of `languages`. An empty place is a word that a language leaves out. */
export const dictionary: readonly (readonly string[])[] = rows
  .trim()
  .split('\n')
  .map((row) => row.split('|').map((word) => word.trim()))
