/*
 * Supplies the first content of the knowledge base: some written articles, and short ones made
 * from a list of titles. `seedArticles` joins the two, fills in the fields that an article leaves
 * out, and dates each by its place in the joined list. Articles are built anew at each call, but
 * all of them refer to the same tag objects.
 */
import { daysAgo } from '@/server/core/dates';
import type {
  KnowledgeArticle,
  KnowledgeTag,
} from '@/shared/api/generated/endpoints/knowledge/knowledge';

/**
 * The ids are what the `tags` parameter of the article list is compared with.
 */
const RELEASES: KnowledgeTag = { id: 'releases', name: 'Релизы', color: '#6fcf97' };
const MONEY: KnowledgeTag = { id: 'money', name: 'Выплаты', color: '#f2c94c' };
/** Its colour was mistyped by an editor. */
const PROMOTION: KnowledgeTag = { id: 'promotion', name: 'Продвижение', color: 'coral' };

export const TAGS = [RELEASES, MONEY, PROMOTION];

/**
 * The id, title and content must be written out; whatever else is missing gets a default in
 * `seedArticles`.
 */
type GivenArticle = Partial<KnowledgeArticle> & Pick<KnowledgeArticle, 'id' | 'title' | 'content'>;

/** All that an editor can write. */
const RELEASE_DATE =
  '<h1>Почему дата важна</h1>' +
  '<p>Площадкам нужно время, чтобы принять релиз, а редакторам — чтобы его послушать. <b>Две недели</b> — разумный запас.</p>' +
  '<img src="/api/files/image/knowledge/calendar.jpg">' +
  '<h2>Как выбрать день</h2>' +
  '<ol><li>Посмотрите, что выходит в ту же пятницу.</li><li>Оставьте запас:<ul><li>неделю на проверку;</li><li>неделю на питчинг.</li></ul></li></ol>' +
  '<h3>Если вы спешите</h3>' +
  '<blockquote>Лучше выпустить позже, чем выпустить с чужой обложкой</blockquote>' +
  '<h4>Можно ли перенести</h4>' +
  '<p>Да, пока релиз не ушёл на площадки.\nПотом дату меняет поддержка: <a href="/me/messenger">напишите ей</a>.</p>';

/** The latest first. */
const ARTICLES: GivenArticle[] = [
  {
    id: 'release-date',
    title: 'Как выбрать дату релиза',
    content: RELEASE_DATE,
    previewImage: 'knowledge/release-date.jpg',
    headerImage: 'knowledge/release-date-wide.jpg',
    tags: [RELEASES, PROMOTION],
  },
  {
    id: 'payouts',
    title: 'Когда приходят деньги',
    content:
      '<p>Площадки присылают отчёты раз в квартал. Мы разбираем их за две недели, и роялти появляются на балансе.</p><p>Вывести их можно в тот же день.</p>',
    tags: [MONEY],
  },
  {
    id: 'winter-songs',
    title: 'Зима: как подготовить праздничный релиз',
    content:
      '<ul><li>Запишите песню летом.</li><li>Отправьте её в октябре.</li></ul><p>К декабрю редакторы площадок уже собрали свои подборки, и попасть в них почти нельзя.</p>',
    previewImage: 'knowledge/winter-songs.jpg',
    tags: [PROMOTION],
  },
  {
    id: 'cover',
    title:
      'Обложка, которую примут все площадки с первого раза: размеры, шрифты и то, чего на ней быть не должно',
    content:
      '<h2>Размер</h2><p>Квадрат, не меньше 3000 × 3000 точек.</p><h2>Текст</h2><p>Только имя артиста и название релиза, в точности как в самом релизе. Адреса сайтов, логотипы площадок, цены и слова «скоро» или «премьера» писать нельзя.</p>',
    tags: [RELEASES],
  },
  {
    id: 'glossary',
    title: 'Словарь артиста',
    content: '<h2>Скоро</h2><img src="/api/files/image/knowledge/glossary.jpg">',
    tags: [],
  },
];

/**
 * The place in this list decides an article's id, so a title inserted in the middle changes the
 * ids of those after it. The tags add up with the written articles: a filter by `money` finds
 * four, the payouts and three from here.
 */
const FURTHER: [title: string, tag: KnowledgeTag][] = [
  ['Что такое UPC и ISRC', RELEASES],
  ['Кавер: что нужно согласовать', RELEASES],
  ['Роялти и авторские: в чём разница', MONEY],
  ['Самозанятость и ИП', MONEY],
  ['Питчинг: письмо редактору', PROMOTION],
  ['Страница артиста на площадках', PROMOTION],
  ['Как разделить доход с соавтором', MONEY],
  ['Текст песни на площадках', RELEASES],
];

/**
 * A function rather than a constant, so that the dates are worked out when the articles are seeded
 * and not when the module loads.
 */
export const seedArticles = (): KnowledgeArticle[] => {
  // The index counts from 0 and the ids from 1, so the eight titles become `article-1` to
  // `article-8`.
  const further = FURTHER.map(([title, tag], index) => ({
    id: `article-${index + 1}`,
    title,
    content: '<p>Коротко о главном и три примера из жизни наших артистов.</p>',
    tags: [tag],
  }));
  // The defaults stand before `...article`, so that what an article sets wins; after it they would
  // wipe its pictures and tags. Dates step back by 11 days to keep the list latest first: index 0
  // is 3 days old, index 1 is 14, and the last, index 12, is 135.
  return [...ARTICLES, ...further].map((article: GivenArticle, index) => ({
    dateCreated: daysAgo(3 + index * 11),
    previewImage: null,
    headerImage: null,
    tags: [],
    ...article,
  }));
};
