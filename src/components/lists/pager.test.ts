import { describe, expect, it, onTestFinished, vi } from 'vitest';
import { createPager, nextPages, type Page, type Standing } from './pager';

interface Question {
  status?: string;
  page?: number | null;
}

/** A service whose answers are given by hand, in any order. */
function openList() {
  const asked: { question: Question; answer: (page: Page<string>) => void; fail: (error: Error) => void }[] =
    [];
  const onError = vi.fn();
  const pager = createPager<Question, Page<string>, string>({
    fetch: (question) => new Promise((answer, fail) => asked.push({ question, answer, fail })),
    pageOf: (answer) => answer,
    onError,
  });
  const settle = () => new Promise((resolve) => setTimeout(resolve));

  return {
    pager,
    asked,
    onError,
    async answers(index: number, data: (string | null)[], currentPage = 1, hasMorePages = true) {
      asked[index]?.answer({ data, paginatorInfo: { currentPage, hasMorePages } });
      await settle();
    },
    async fails(index: number) {
      asked[index]?.fail(new Error('busy'));
      await settle();
    },
  };
}

describe('a paged list', () => {
  it('appends the next pages until there are no more', async () => {
    const { pager, asked, answers } = openList();
    pager.load({ status: 'open' });
    expect(pager.current()).toMatchObject({ loading: 'first', settled: false });
    await answers(0, ['a', null, 'b']);

    pager.loadMore();
    pager.loadMore();
    await answers(1, ['c'], 2, false);
    pager.loadMore();

    expect(asked.map(({ question }) => question)).toEqual([
      { status: 'open', page: 1 },
      { status: 'open', page: 2 },
    ]);
    expect(pager.current()).toMatchObject({ rows: ['a', 'b', 'c'], hasMore: false, loading: null });
  });

  it('drops the answer to a question that a newer one has overtaken', async () => {
    const { pager, answers } = openList();
    pager.load({ status: 'open' });
    pager.load({ status: 'closed' });
    await answers(1, ['closed']);
    await answers(0, ['open']);
    expect(pager.current().rows).toEqual(['closed']);
  });

  it('keeps the rows while the same list is asked again, and begins anew for another', async () => {
    const { pager, answers } = openList();
    pager.load({ status: 'open' });
    await answers(0, ['a']);

    pager.load({ status: 'open' });
    expect(pager.current().rows).toEqual(['a']);
    await answers(1, [], 1, false);
    expect(pager.current()).toMatchObject({ rows: [], settled: true });

    pager.changeRows(() => 'b');
    pager.load({ status: 'closed' });
    expect(pager.current()).toMatchObject({ rows: [], settled: false });
  });

  it('keeps its rows when a page fails, and can ask for that page again', async () => {
    const { pager, asked, answers, fails, onError } = openList();
    pager.load({});
    await answers(0, ['a']);
    pager.loadMore();
    await fails(1);
    expect(pager.current()).toMatchObject({ rows: ['a'], hasMore: true, loading: null });
    expect(onError).toHaveBeenCalledOnce();

    pager.loadMore();
    expect(asked[2]?.question.page).toBe(2);
  });

  it('asks for the page in view again, or from the first one on', async () => {
    const { pager, asked, answers } = openList();
    pager.load({});
    await answers(0, ['a']);
    pager.loadMore();
    await answers(1, ['b'], 2, false);
    pager.look({ viewableItems: [{ index: 1 }] });
    pager.refresh();
    expect(asked.slice(2).map(({ question }) => question.page)).toEqual([1, 2]);

    pager.restart();
    expect(pager.current().rows).toEqual(['a', 'b']);
    await answers(4, ['c']);
    expect(pager.current().rows).toEqual(['c']);

    pager.clear();
    expect(pager.current()).toEqual({ rows: [], hasMore: false, loading: null, settled: false });
  });

  it('shows a record once, where it stood first and as it was told last', async () => {
    const answers: object[][] = [
      [{ id: '1' }, { id: '2', status: 'Pending' }, { day: 'Monday' }],
      [{ id: '2', status: 'Accepted' }, { __typename: 'FlexRequest', id: '1' }, { day: 'Monday' }],
    ];
    const pager = createPager<Question, Page<object>, object>({
      fetch: async ({ page }) => ({
        data: answers[Number(page) - 1],
        pagination: { hasMorePages: page === 1 },
      }),
      pageOf: (answer) => answer,
      onError: () => {},
    });
    await pager.load({});
    await pager.loadMore();
    expect(pager.current().rows).toEqual([
      { id: '1' },
      { id: '2', status: 'Accepted' },
      { day: 'Monday' },
      { __typename: 'FlexRequest', id: '1' },
      { day: 'Monday' },
    ]);
  });

  it('tells nobody of a failure after the screen has gone', async () => {
    const { pager, fails, onError } = openList();
    pager.load({});
    pager.leave();
    await fails(0);
    expect(onError).not.toHaveBeenCalled();
  });
});

describe('rows that are renewed for somebody who comes back to them', () => {
  async function opened() {
    const list = openList();
    list.pager.load({});
    await list.answers(0, ['a', 'b']);
    const shown = list.pager.current();
    return { ...list, shown };
  }

  it.each<[string, (list: ReturnType<typeof openList>) => unknown, rows: string[]]>([
    ['arrive', ({ answers }) => answers(1, ['a', 'c']), ['a', 'c']],
    ['fail', ({ fails }) => fails(1), ['a', 'b']],
    ['are left', ({ pager, answers }) => [pager.leave(), answers(1, ['a', 'c'])], ['a', 'b']],
  ])('stay as they are until the new ones %s, and nobody hears of it', async (_, end, rows) => {
    const list = await opened();
    const changes = vi.fn();
    list.pager.subscribe(changes);
    void list.pager.renew();
    void list.pager.renew();
    expect(list.asked).toHaveLength(2);
    expect(changes).not.toHaveBeenCalled();
    expect(list.pager.current()).toBe(list.shown);

    await end(list);
    expect(list.pager.current()).toMatchObject({ rows, loading: null, error: undefined });
    expect(list.onError).not.toHaveBeenCalled();
  });

  it('take the place of a failure', async () => {
    const { pager, answers, fails } = openList();
    pager.load({});
    await fails(0);
    void pager.renew();
    await answers(1, [], 1, false);
    expect(pager.current()).toMatchObject({ rows: [], settled: true, error: undefined });
  });

  it('give way to whatever somebody asks for meanwhile', async () => {
    const { pager, answers } = await opened();
    void pager.renew();
    void pager.restart();
    await answers(2, ['newest']);
    await answers(1, ['late']);
    expect(pager.current().rows).toEqual(['newest']);
  });

  it('hold nobody up who reads on, and are renewed with the next page', async () => {
    const { pager, asked, answers } = await opened();
    void pager.renew();
    void pager.loadMore();
    expect(pager.current().loading).toBe('next');
    await answers(1, ['late']);
    expect(pager.current().rows).toEqual(['a', 'b']);
    await answers(2, ['c', 'd'], 2);
    expect(pager.current()).toMatchObject({ rows: ['a', 'b', 'c', 'd'], loading: null });

    await answers(3, ['a']);
    await answers(4, ['c'], 2, false);
    expect(pager.current()).toMatchObject({ rows: ['a', 'c'], hasMore: false });
    expect(asked.map(({ question }) => question.page)).toEqual([1, 1, 2, 1, 2]);
  });

  it.each<[string, (list: ReturnType<typeof openList>) => unknown]>([
    ['has failed', ({ fails }) => fails(2)],
    ['is left', ({ pager, answers }) => [pager.leave(), answers(2, ['c'], 2)]],
  ])('wait for the next return where the next page %s', async (_, end) => {
    const list = await opened();
    void list.pager.renew();
    void list.pager.loadMore();
    await end(list);
    await list.answers(1, ['late']);
    expect(list.asked).toHaveLength(3);
    expect(list.pager.current().rows).toEqual(['a', 'b']);
  });

  it('keep the place of who has scrolled on to a page that was there', async () => {
    const { pager, asked, answers } = await opened();
    void pager.loadMore();
    await answers(1, ['c', 'd'], 2);
    void pager.renew();
    pager.look({ viewableItems: [{ index: 2 }] });
    await answers(2, ['a']);
    expect(pager.current().rows).toEqual(['a', 'b', 'c', 'd']);
    await answers(3, ['a']);
    await answers(4, ['c'], 2);
    expect(pager.current().rows).toEqual(['a', 'c']);
    expect(asked.map(({ question }) => question.page)).toEqual([1, 2, 1, 1, 2]);
  });

  it('are old from a change elsewhere on, until an answer tells what came of it', async () => {
    const { pager, asked, answers, fails, onError } = await opened();
    void pager.renew();
    void pager.renewBehind();
    expect(asked).toHaveLength(3);
    await fails(2);
    await answers(1, ['late']);
    expect(pager.current().rows).toEqual(['a', 'b']);
    expect(onError).not.toHaveBeenCalled();
    expect(pager.isOld()).toBe(true);
    void pager.renew();
    await answers(3, ['c']);
    expect(pager.isOld()).toBe(false);
  });

  it('are old after five minutes, and once the new ones have failed', async () => {
    vi.useFakeTimers({ toFake: ['Date'] });
    onTestFinished(() => void vi.useRealTimers());
    const { pager, answers, fails } = await opened();
    const pass = (seconds: number) => vi.setSystemTime(Date.now() + seconds * 1000);
    pass(299);
    expect(pager.isOld()).toBe(false);
    pass(1);
    expect(pager.isOld()).toBe(true);
    void pager.renew();
    await fails(1);
    expect(pager.isOld()).toBe(true);

    // A phone that was put away may never hear of what it asked for then.
    void pager.renew();
    pass(300);
    void pager.renew();
    await answers(3, ['c']);
    expect(pager.isOld()).toBe(false);
    expect(pager.current().rows).toEqual(['c']);
  });
});

it.each<[string, before: Partial<Standing>, after: Partial<Standing>, asked: [page: number, from: number][]]>(
  [
    ['none', { total: 30 }, { total: 30 }, []],
    ['some, also filed ones', { total: 30 }, { total: 31 }, []],
    ['five of a page of ten', { total: 50 }, { total: 45 }, [[3, 2]]],
    ['more than a page', { total: 50 }, { total: 38 }, [[3, 1]]],
    ['nobody knows how many', {}, {}, []],
    ['some, and the page failed', { total: 50 }, { total: 45, error: new Error('busy') }, []],
    ['some, and the list began anew', { total: 50 }, { total: 45, page: 1 }, []],
  ],
)('the pages to catch up on where %s have gone since the page before', (_, before, after, asked) => {
  const told: [number, number][] = [];
  const rows = Array.from({ length: 30 });
  let present: Standing = { rows, page: 2, hasMore: true, loading: null, ...before };
  const pages = nextPages(
    () => present,
    (page, from) => told.push([page, from]),
  );
  pages.loadMore();
  present = { ...present, page: 3, ...after };
  pages.catchUp();
  pages.catchUp();
  expect(told).toEqual([[3, 3], ...asked]);
});

it('goes on once the rows are there again whose end was reached while they were fetched anew', () => {
  const asked: number[] = [];
  let present: Standing = { rows: ['a'], page: 1, hasMore: true, loading: 'first' };
  const pages = nextPages(
    () => present,
    (page) => asked.push(page),
  );
  pages.loadMore();
  pages.catchUp();
  expect(asked).toEqual([]);
  present = { ...present, loading: null };
  pages.catchUp();
  pages.catchUp();
  expect(asked).toEqual([2]);
});

const seen = { viewableItems: [{ index: 1 }, { index: 2 }] };
const standing: Standing = { rows: ['a', 'b', 'c'], page: 2, hasMore: true, loading: null };

it.each<[string, Partial<Standing>, whenAsked: number[], whenSeen: number[]]>([
  ['read to its end', {}, [3], [3]],
  ['with rows below', { rows: ['a', 'b', 'c', 'd'] }, [3], []],
  ['that is being fetched', { loading: 'next' }, [], []],
  ['that is whole', { hasMore: false }, [], []],
  ['whose next page has failed', { error: new Error('busy') }, [3], []],
])('the next page of a list %s', (_, changes, whenAsked, whenSeen) => {
  const asked: number[] = [];
  const pages = nextPages(
    () => ({ ...standing, ...changes }),
    (page) => asked.push(page),
  );
  pages.loadMore();
  expect(asked.splice(0)).toEqual(whenAsked);
  pages.look(seen);
  expect(asked).toEqual(whenSeen);
});
