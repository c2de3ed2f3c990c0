import { FlashList } from '@shopify/flash-list';
import { useRef, useState, type ReactNode } from 'react';
import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type ScrollViewInstance,
  type ScrollViewProps,
} from 'react-native';

import { OptionRow } from '@/shared/ui/option-row';
import type { SheetOption } from '@/shared/ui/option-sheet';

/** More rows than any window shows at once. */
const LONG_LIST = 40;
/** The options that stay in sight over the chosen one. */
const ROWS_BEFORE = 2;

type OptionListProps<Value extends string | number> = {
  scroller: ScrollViewProps;
  options: readonly SheetOption<Value>[];
  selectedValue?: Value | null;
  /** What a search has found is read from its top. */
  isFound?: boolean;
  onSelect: (value: Value) => void;
  renderLeading?: (value: Value) => ReactNode;
};

/** What an `OptionSheet` lists. It opens at the chosen option and draws only what a long list shows. */
export function OptionList<Value extends string | number>({
  scroller: { style, ...scroller },
  options,
  selectedValue,
  isFound = false,
  onSelect,
  renderLeading,
}: OptionListProps<Value>) {
  const { height: windowHeight } = useWindowDimensions();
  const [initialIndex] = useState(() =>
    isFound
      ? 0
      : Math.max(0, options.findIndex(({ value }) => value === selectedValue) - ROWS_BEFORE),
  );
  const shortList = useRef<ScrollViewInstance>(null);

  const renderOption = ({ value, label }: SheetOption<Value>) => (
    <OptionRow
      key={value}
      label={label}
      isChoice={selectedValue !== undefined}
      isSelected={value === selectedValue}
      leading={renderLeading?.(value)}
      onPress={() => onSelect(value)}
    />
  );

  if (options.length > LONG_LIST) {
    return (
      <View style={[styles.longList, { height: windowHeight }]}>
        <FlashList
          {...scroller}
          data={options}
          extraData={selectedValue}
          keyExtractor={({ value }) => String(value)}
          renderItem={({ item }) => renderOption(item)}
          initialScrollIndex={initialIndex}
        />
      </View>
    );
  }
  return (
    <ScrollView ref={shortList} {...scroller} style={style}>
      {options.map((option, index) =>
        index === initialIndex && index > 0 ? (
          <View
            key={option.value}
            onLayout={({ nativeEvent }) =>
              shortList.current?.scrollTo({ y: nativeEvent.layout.y, animated: false })
            }
          >
            {renderOption(option)}
          </View>
        ) : (
          renderOption(option)
        ),
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // The sheet takes as much of it as it may.
  longList: { flexShrink: 1 },
});
