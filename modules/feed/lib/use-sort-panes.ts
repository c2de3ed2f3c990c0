import { useRef, useState } from 'react';

/** So many orders that were chosen last keep their lists. */
const KEPT_COUNT = 2;

type SortPanes<Sort> = {
  selected: Sort;
  /** The order whose list is on screen: the last one until the new one has something to show. */
  shown: Sort;
  /** The orders that have a list of their own now, the latest last. */
  visited: Sort[];
};

/** The lists of one feed in its orders, each as the reader left it. */
export function useSortPanes<Sort extends string>(initial: Sort) {
  const [panes, setPanes] = useState<SortPanes<Sort>>({
    selected: initial,
    shown: initial,
    visited: [initial],
  });
  /** The orders that have been on screen since their list was made: they needn't be waited for. */
  const settled = useRef(new Set<Sort>());

  const select = (sort: Sort) => {
    const latest = [...panes.visited.filter((other) => other !== sort), sort].slice(-KEPT_COUNT);
    // What is on screen stays until something takes its place.
    const visited = latest.includes(panes.shown) ? latest : [panes.shown, ...latest];
    for (const other of panes.visited) {
      if (!visited.includes(other)) settled.current.delete(other);
    }
    const shown = settled.current.has(sort) ? sort : panes.shown;
    setPanes({ selected: sort, shown, visited });
  };

  const show = (sort: Sort) => {
    settled.current.add(sort);
    setPanes((latest) => (latest.selected === sort ? { ...latest, shown: sort } : latest));
  };

  return {
    selected: panes.selected,
    shown: panes.shown,
    // Always in one order: a list that moves among its siblings forgets how far it was scrolled.
    visited: [...panes.visited].sort(),
    select,
    /** What the list of an order needs to know of its place among the others. */
    getPane: (sort: Sort) => ({
      isShown: sort === panes.shown,
      isSelected: sort === panes.selected,
      isDimmed: sort === panes.shown && panes.selected !== panes.shown,
      onSettled: () => show(sort),
    }),
  };
}

export type SortPanePlace = ReturnType<ReturnType<typeof useSortPanes>['getPane']>;
